/*
 * Adds small setters and getters to many widgets, each working directly on the fields of the
 * widget it is given. Nothing is stored here, so what a call changes lives in the widget. The
 * button methods belong together: SetTextsColor and SetOutLineQevColor paint from the remembered
 * looks, while UpdateTextsColor and UpdateOutLineQevColor change those looks through Relook.
 */
using System.Globalization;
using Brimwold.UI;

namespace Brimwold;

/// <summary>What else widgets can be told, one by one.</summary>
public static class WidgetSettings
{
    extension(AnimatorListen)
    {
        /// <summary>That of a node, which gets one if need be; null without a node.</summary>
        public static AnimatorListen? Get(Node? node) => node.Alive() ? node.GetOrAdd<AnimatorListen>() : null;
    }

    extension(AvatarPlayer player)
    {
        // Null for a type past the last holder, so callers have to check.
        public Node? GetWeaponHolder(int type) => type < player.WeaponHolder.Count ? player.WeaponHolder[type] : null;
    }

    extension(ButtonCtrl button)
    {
        public void SetAnimEnable(bool value) => button.animEnable = value;
        public void SetDisableTips(string key) => button.disable_tips = key;

        // Letters and outlines one by one; SetGray greys all.
        public void SetTextsColor(bool gray)
        {
            // Only the text is painted; the remembered look stays as it is, which is why false can
            // bring the normal colours back.
            foreach (var look in button._texts) (look.Text.Color, look.Text.Shade) = gray ? (look.Greyed.Color, look.Greyed.Shade) : (look.Color, look.Shade);
        }

        public void SetOutLineQevColor(bool gray)
        {
            // Touches the outline alone, so greying a text completely takes SetTextsColor as well.
            foreach (var look in button._texts) look.Text.InkColor = gray ? look.Greyed.Ink : look.Ink;
        }

        /// <summary>The colours that the letters have now are those that they get back.</summary>
        public void UpdateTextsColor() => Relook(button, static look => look with { Color = look.Text.Color, Shade = look.Text.Shade });

        /// <inheritdoc cref="UpdateTextsColor"/>
        public void UpdateOutLineQevColor() => Relook(button, static look => look with { Ink = look.Text.InkColor });
    }

    extension(EquipOneCtrl one)
    {
        // A quality without a row, or a row without a picture name, leads to an empty name instead
        // of null.
        public void SetQuality(int quality) => one.ImageBG.Sprite = SpriteManager.GetEquipUI(CsvAssistant.GetColorQualityCsv().GetRowByKey(quality)?.equipBgName ?? "");
    }

    extension(GiftPackSelectRewardPanelCtrl reward)
    {
        public void Selected(DropItemData item)
        {
            // Filled before it is switched on, so that it does not appear with an earlier item.
            reward.SelectedItemCtrl.SetData(item);
            reward.SelectedItemCtrl.Node.Active = true;
        }
    }

    extension(GoldTextCtrl text)
    {
        // The cast checks nothing: a number that the enum does not name is passed on too.
        public void SetCurrencyType(int type) => text.SetCurrencyType((CurrencyType)type);

        // Writes 1.5 with a point even where the system's language uses a comma.
        public void SetValue(float value) => text.SetValue(value.ToString(CultureInfo.InvariantCulture));

        /// <summary>With its picture.</summary>
        public float GetWidth() => text.Node.Box!.Width;

        /// <summary>On a button that is switched off the price is never red.</summary>
        public void SetButtonEnable(bool enabled) => text.SetTextRed(enabled && text.IsShort);

        // Takes the amount without a sign, as the plus is always written: 5 gives +5, but -5 would
        // give +-5.
        public void SetAdd(int value) => text.Text.Value = $"+{value}";
        public void SetReduce(int value) => text.Text.Value = $"-{value}";

        /// <summary>The picture stands before the amount.</summary>
        public bool bIconFront
        {
            // The row follows the order of the siblings, so the lower index stands in front.
            get => text.Image.Node.SiblingIndex < text.Text.Node.SiblingIndex;
            // int.MaxValue stands for the last place, however many siblings there are.
            set => text.Image.Node.SiblingIndex = value ? 0 : int.MaxValue;
        }

        /// <summary>Between both.</summary>
        public float Interval
        {
            // The node must already have a Row; none is added here, unlike in SetInterval of the
            // line cells.
            get => text.Node.Get<Row>()!.Gap.X;
            set => text.Node.Get<Row>()!.Gap = new(value, 0);
        }
    }

    extension(MainChallengeItemCtrl cell)
    {
        public void SetButtonEnable(bool enable) => cell.Button_Click.SetEnable(enable);
    }

    extension(MainDownCtrl down)
    {
        // The tab is a place in m_itemList and has to exist there.
        public void SetRedShow(int tab, bool show) => down.m_itemList[tab].m_redCtrl.Node.Active = show;
    }

    extension(ProgressCtrl progress)
    {
        public void SetText(string text)
        {
            // A bar without a text is passed over; the bar itself does not move.
            if (progress.Text_Value.Alive()) progress.Text_Value.Value = text;
        }
    }

    extension(QevText text)
    {
        /// <summary>Lines that it takes at the size at which it fits.</summary>
        public int VisibleLines => text.Layout.Lines.Count;
    }

    extension(RedNodeCtrl dot)
    {
        /// <summary>The badge comes again when something waits.</summary>
        public void DestroyChild()
        {
            if (dot._badge.Alive()) dot._badge.Node.DestroyNow();
        }
    }

    extension(ScrollRectBase view)
    {
        // Drops the handlers of everybody, not just those of the caller.
        public void RemoveAllListeners() => view.ValueChanged = null;
    }

    extension(TimeCountDownCtrl count)
    {
        // Read from the text itself: an empty one means that no countdown is shown.
        public bool IfShowTimeCountDown => count.TimeText.Value != "";
    }

    extension<T>(ScrollIntCtrl<T> list) where T : Component
    {
        public void SetShowCount(int n) => list.showCount = n;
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
            // Needs OnClickAction to be set first: without one the button stays off even when
            // enable is true.
            if (cell.ClickButton.Alive()) cell.ClickButton.Enabled = enable && cell.OnClickAction != null;
        }
    }

    extension(ShopDailyStoreOneCtrl offer)
    {
        public DailyStorePriceType GetPriceType() => (DailyStorePriceType)offer._offer.PriceType;
    }

    extension(TapToCloseCtrl close)
    {
        // Keeps the key of the text and the remembered one the same.
        public void SetLanguage(string key) => close.Text_Content.Key = close.mLanguageID = key;
    }

    extension(TipsProgressCtrl progress)
    {
        /// <summary>Another length for the whole bar.</summary>
        public void SetFillX(float width) => progress.Node.Box!.Width = width;
    }

    static void Relook(ButtonCtrl button, Func<TextLook, TextLook> change)
    {
        // The change returns a new look, which has to be written back to its place in the list to
        // count.
        for (int i = 0; i < button._texts.Count; i++) button._texts[i] = change(button._texts[i]);
    }
}
