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
            data.showClose = showClose;
            target.OpenUI(WindowID.PopCommon, data);
        }

        /// <summary>Leads to the diamonds of the shop; a routine for whoever noticed that they are short.</summary>
        public IEnumerator<Wait> DelayOpenPurchaseDiamondUIPop(float seconds, Action? onClose)
        {
            yield return Wait.Seconds(seconds);
            var language = LanguageManager.Instance;
            target.ShowPopCommonWithCost(language.GetLanguageByTID("DiamondNotEnough_Title"), language.GetLanguageByTID("DiamondNotEnough_Content"),
                showClose: true, twoButtons: true, cost: null, onOk: target.OpenDiamondShop, onCancel: null, onWindowClosed: () =>
                {
                    if (GameModules.IsInBattle) QevGame.Event.PushEvent(EventType.BuyRebronResetTime);
                    onClose?.Invoke();
                });
        }

        void OpenDiamondShop()
        {
            if (GameModules.IsInBattle) target.OpenUI(WindowID.ShopPop);
            else QevGame.Event.PushEvent(EventType.GotoShop, ShopSectionData.PurchaseDiamond.Key);
        }
    }

    extension(WindowNavigator)
    {
        public static int GetDesignWidth() => (int)WindowNavigator.DesignSize.X;
        public static int GetDesignHeight() => (int)WindowNavigator.DesignSize.Y;

        /// <summary>Covers the screen for a moment.</summary>
        public static void OpenWithTransition(Action? onCovered, Action? onFinished) =>
            QevGame.UI.OpenUI(WindowID.TransitionUI, new TransitionUICtrl.TransitionArgs(AutoHide: true, onCovered, onFinished));
    }

    extension(BillboardCtrl billboard)
    {
        /// <summary>For a link in the notice.</summary>
        public void OnOpenUrl()
        {
            if (!Device.OpenLink((billboard.TransferData as BillboardData)?.url ?? "")) GLog.LogError("Don't have connect link");
        }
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
