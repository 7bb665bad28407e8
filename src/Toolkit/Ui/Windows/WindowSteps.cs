/*
 * Prepares what a window needs and then opens it. ShowPopCommon and OpenWithTransition pack their
 * arguments into a data object and hand it to OpenUI, while ShowAggrement fills a panel that
 * already exists and switches it on. The design size is offered in whole numbers as well.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>Opens dialogs, pages and the cover between them.</summary>
public static class WindowSteps
{
    extension(UIManager target)
    {
        public void ShowPopCommon(string title, string content, bool showClose, Action? onOk)
        {
            var data = UIManager.CreatePopCommonData(title, content, onOk);
            // Set before OpenUI, so that the window gets the finished data.
            data.showClose = showClose;
            target.OpenUI(WindowID.PopCommon, data);
        }
    }

    extension(WindowNavigator)
    {
        // The cast cuts off a fraction and does not round: 1080.9 would give 1080.
        public static int GetDesignWidth() => (int)WindowNavigator.DesignSize.X;
        public static int GetDesignHeight() => (int)WindowNavigator.DesignSize.Y;

        /// <summary>Covers the screen for a moment.</summary>
        public static void OpenWithTransition(Action? onCovered, Action? onFinished) =>
            QevGame.UI.OpenUI(WindowID.TransitionUI, new TransitionUICtrl.TransitionArgs(AutoHide: true, onCovered, onFinished));
    }

    extension(ApplicationLifecycleLoadingPanel_CN loading)
    {
        /// <summary>Does nothing without a content.</summary>
        public void ShowAggrement(string title, string content)
        {
            if (string.IsNullOrEmpty(content)) return;
            loading.agreement.TextTitle.Value = title;
            loading.agreement.TextContent.Value = content;
            loading.agreement.Node.Active = true;
        }
    }
}
