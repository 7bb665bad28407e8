/*
 * Gives windows, cells and texts of the interface small extra calls, many of which set one
 * property or pass a value on in another form. The larger pieces are the counting animation of
 * ProgressTextCtrl, which runs a tween beside a timed sequence, and the dialog of UIManager for
 * missing diamonds, which waits, opens a window and leads on to the shop. No state is kept here:
 * changes land in the extended objects, or go out as events and windows through QevGame.
 */
using System.Globalization;
using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

/// <summary>More of windows and widgets.</summary>
public static class WidgetsMore
{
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

    extension(AvatarPlayer player)
    {
        // Types count from 0; one past the last holder gives null, as 2 does when there are two
        // holders.
        public Node? GetWeaponHolder(int type) => type < player.WeaponHolder.Count ? player.WeaponHolder[type] : null;
    }

    extension(ButtonCtrl button)
    {
        public void SetAnimEnable(bool value) => button.animEnable = value;
        public void SetDisableTips(string key) => button.disable_tips = key;
    }

    extension(BillboardCtrl billboard)
    {
        /// <summary>For a link in the notice.</summary>
        public void OnOpenUrl()
        {
            // Transfer data of another type, or without a url, becomes an empty address instead of
            // an exception. The error is logged whenever OpenLink answers false.
            if (!Device.OpenLink((billboard.TransferData as BillboardData)?.url ?? "")) GLog.LogError("Don't have connect link");
        }
    }

    extension(EquipOneCtrl one)
    {
        // A quality without a row in the table asks for a sprite with an empty name, so the lookup
        // itself does not fail on null.
        public void SetQuality(int quality) => one.ImageBG.Sprite = SpriteManager.GetEquipUI(EquipItemDataUtils.GetColorQualityRow(quality)?.equipBgName ?? "");
    }

    extension(GiftPackSelectRewardPanelCtrl reward)
    {
        public void Selected(DropItemData item)
        {
            // Filled before it is shown, so the cell does not appear with the item chosen before.
            reward.SelectedItemCtrl.SetData(item);
            reward.SelectedItemCtrl.Node.Active = true;
        }
    }

    extension(GoldTextCtrl text)
    {
        // For callers that hold the type as a plain number; the cast does not check that
        // CurrencyType has such a member.
        public void SetCurrencyType(int type) => text.SetCurrencyType((CurrencyType)type);

        // The invariant culture makes the decimal mark a point on every device: 1.5 is written
        // 1.5, not 1,5.
        public void SetValue(float value) => text.SetValue(value.ToString(CultureInfo.InvariantCulture));

        /// <summary>On a button that is switched off the price is never red.</summary>
        public void SetButtonEnable(bool enabled) => text.SetTextRed(enabled && text.IsShort);

        // Expects an amount without a sign, as the sign is only put in front of the digits; the
        // same holds for SetReduce.
        public void SetAdd(int value) => text.Text.Value = $"+{value}";
        public void SetReduce(int value) => text.Text.Value = $"-{value}";
    }

    extension(MainDownCtrl down)
    {
        // The tab is the index in m_itemList and must lie within it.
        public void SetRedShow(int tab, bool show) => down.m_itemList[tab].m_redCtrl.Node.Active = show;
    }

    extension(ProgressCtrl progress)
    {
        public void SetText(string text)
        {
            // Some bars may have no text, or one already destroyed; for them the call does
            // nothing.
            if (progress.Text_Value.Alive()) progress.Text_Value.Value = text;
        }
    }

    extension(QevText text)
    {
        /// <summary>Lines that it takes at the size at which it fits.</summary>
        public int VisibleLines => text.Layout.Lines.Count;
    }

    extension(TimeCountDownCtrl count)
    {
        public bool IfShowTimeCountDown => count.TimeText.Value != "";
    }

    extension<T>(ScrollIntCtrl<T> list) where T : Component
    {
        public void SetShowCount(int n) => list.showCount = n;
    }

    extension(ProgressTextCtrl text)
    {
        /// <summary>Changes what is written, while the bar stays where it is and nobody hears of it.</summary>
        public int currentcount
        {
            get => text._current;
            set
            {
                // Negative numbers are ignored, and the old count and text stay.
                if (value < 0) return;
                // Written to the field and not through current, which is what keeps the bar and
                // the listeners out of it.
                text._current = value;
                text.SetText($"{value}/{text.max}");
            }
        }

        /// <summary>Counts one by one, in the given time or faster, also while the game is paused.</summary>
        /// <param name="onFinish">Comes one step before the last number.</param>
        /// <returns>Ends with the count.</returns>
        public Sequence PlayCount(int target, float duration, Action? onFinish = null)
        {
            const float longestStep = .15f, swellTime = .15f, swollen = 1.4f;
            int steps = Math.Abs(target - text.current);
            // Going from 10 to 14 in 1 second makes 4 steps of 0.25, cut to 0.15, so the count
            // takes 0.6 seconds; 100 steps would take 0.01 each and fill the whole second.
            // Math.Max avoids a division by zero when the target is already reached.
            float step = Math.Clamp(duration / Math.Max(steps, 1), 0, longestStep);
            text.PlayTextScale(swollen, swellTime);
            Tween.Int(() => text.current, value =>
            {
                // The tween can yield the same whole number several times in a row; current is set
                // only when the number changes.
                if (value != text.current) text.current = value;
            }, target, step * steps).Unscaled().WithTarget(text);
            // This sequence only keeps time beside the tween, so both must run unscaled and share
            // the same step. In the example of 4 steps it waits 0.45 seconds, calls onFinish and
            // waits the last 0.15. With no steps to take, onFinish comes without a wait before it
            // and one step still follows.
            return Sequence.Of(text).Unscaled().Wait(step * Math.Max(steps - 1, 0)).Call(() =>
            {
                onFinish?.Invoke();
                // Shrinking takes swellTime whatever the step is, so with short steps it goes on
                // after the returned sequence has ended.
                text.PlayTextScale(1, swellTime);
            }).Wait(step);
        }

        public void PlayTextScale(float scale, float duration)
        {
            if (text.Text.Alive()) text.Text.Node.ScaleTo(scale, duration).Unscaled();
        }

        /// <summary>Moves the bar alone.</summary>
        public void PlayPercent(float target, float duration) => Tween.Float(() => text.Value, value => text.Value = value, target, duration).Unscaled().WithTarget(text);
    }

    extension(MainUIButtonCtrl buttons)
    {
        public void Add(MainUIButtonBase button) => buttons.m_buttons.Add(button);
    }

    extension(RewardItemCtrl cell)
    {
        /// <summary>Until somebody else asks for its taps.</summary>
        public void SetTouchEnable(bool enable)
        {
            // Taps stay off while OnClickAction is null, even when enable is true, so set the
            // action before calling this.
            if (cell.ClickButton.Alive()) cell.ClickButton.Enabled = enable && cell.OnClickAction != null;
        }
    }

    extension(TapToCloseCtrl close)
    {
        // The key is kept in the control as well as in its text; change both together.
        public void SetLanguage(string key) => close.Text_Content.Key = close.mLanguageID = key;
    }

    extension(TipsProgressCtrl progress)
    {
        /// <summary>Another length for the whole bar.</summary>
        public void SetFillX(float width) => progress.Node.Box!.Width = width;
    }

    extension(UILineCtrlOne one)
    {
        public void SetText(string s) => one.text.Value = s;
        public void SetFontSize(int size) => one.text.Px = size;
        public void SetColor(Color color) => one.text.Color = color;
        // Also puts the horizontal offset back to 0.
        public void SetY(float y) => one.Node.Box!.AnchoredPosition = new(0, y);

        /// <summary>Between the caption and each line.</summary>
        public void SetInterval(float interval) => one.Node.GetOrAdd<Row>().Gap = new(interval);

        /// <summary>Between each line and the edge.</summary>
        public void SetOutInterval(float interval) => one.Node.Box!.Pad = new(interval, 0, interval, 0);
    }

    extension(UIManager target)
    {
        public void ShowPopCommon(string title, string content, bool showClose, Action? onOk)
        {
            var data = UIManager.CreatePopCommonData(title, content, onOk);
            // Must be set before OpenUI, which receives the data.
            data.showClose = showClose;
            target.OpenUI(WindowID.PopCommon, data);
        }

        /// <summary>Leads to the diamonds of the shop; a routine for whoever noticed that they are short.</summary>
        public IEnumerator<Wait> DelayOpenPurchaseDiamondUIPop(float seconds, Action? onClose)
        {
            // As an iterator this does nothing until something runs it; the texts are looked up
            // only after the wait.
            yield return Wait.Seconds(seconds);
            var language = LanguageManager.Instance;
            target.ShowPopCommonWithCost(language.GetLanguageByTID("DiamondNotEnough_Title"), language.GetLanguageByTID("DiamondNotEnough_Content"),
                showClose: true, twoButtons: true, cost: null, onOk: target.OpenDiamondShop, onCancel: null, onWindowClosed: () =>
                {
                    // Asked when the window closes, not when it opens. In a battle the event goes
                    // out before onClose.
                    if (GameModules.IsInBattle) QevGame.Event.PushEvent(EventType.BuyRebronResetTime);
                    onClose?.Invoke();
                });
        }

        void OpenDiamondShop()
        {
            // In a battle the shop opens as a window on its own; elsewhere an event asks for the
            // shop at its diamond section.
            if (GameModules.IsInBattle) target.OpenUI(WindowID.ShopPop);
            else QevGame.Event.PushEvent(EventType.GotoShop, ShopSectionData.PurchaseDiamond.Key);
        }
    }

    extension(UIResourceCreator)
    {
        public static EquipOneCtrl? CreateEquipOneScaled(Node parent, Vector3 scale)
        {
            var cell = UIResourceCreator.CreateEquipOne();
            // Without a cell there is nothing to place, and the caller gets null and must check
            // for it.
            if (cell != null) GameTools.SetParentByScale(cell.Node, parent, scale);
            return cell;
        }

        public static UILineCtrlOne? CreateUILineOne(Node? parent = null) => UIResourceCreator.GetUIComponent<UILineCtrlOne>("UI/Common/UILineOne", parent);

        public static void DestroyObject(Node? node)
        {
            // Lets callers pass null or a node that is already destroyed.
            if (node.Alive()) node.Destroy();
        }
    }

    extension(WindowNavigator)
    {
        // The cast drops any fraction: 1080.5 becomes 1080.
        public static int GetDesignWidth() => (int)WindowNavigator.DesignSize.X;
        public static int GetDesignHeight() => (int)WindowNavigator.DesignSize.Y;

        /// <summary>Covers the screen for a moment.</summary>
        public static void OpenWithTransition(Action? onCovered, Action? onFinished) =>
            QevGame.UI.OpenUI(WindowID.TransitionUI, new TransitionUICtrl.TransitionArgs(AutoHide: true, onCovered, onFinished));
    }
}
