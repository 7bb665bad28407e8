namespace Brimwold;

/// <summary>How a stack of items looks in a list: frame, picture and count.</summary>
public sealed class UIItem : Component
{
    /// <summary>Which counts are written: all, all but one, or none.</summary>
    public enum CountShowType { ShowAll, MissOne, MissAll }

    public ButtonCtrl? m_button;
    public QevImage? m_bgImage, m_iconImage;
    public Text? m_countTxt;

    /// <summary>Holds the badge of equipment, which comes when it is first needed.</summary>
    public Node? m_equipNode;

    public Action<ItemData, object?>? m_onClick;

    UIItemEquip? _equip;
    ItemData? _data;
    object? _args;
    internal CountShowType _countShowType = CountShowType.MissOne;

    /// <param name="args">Comes back with every click.</param>
    public void SetData(ItemData? itemData, object? args) => (_data, _args) = (itemData, args);

    public void OnInit()
    {
        if (_data?.CommonItemData is not { } look) return;
        SetIcon(look.AtlasIcon, look.Icon);
        SetCount();
        if (m_button.Alive()) m_button.onClick = () => m_onClick?.Invoke(_data, _args);
    }

    public void SetIcon(string atlas, string sprite) => Show(m_iconImage, atlas, sprite);
    public void SetBg(string atlas, string sprite) => Show(m_bgImage, atlas, sprite);

    public void SetCount() => SetCount(_data?.Count ?? 0);

    public void SetCount(int count)
    {
        if (!m_countTxt.Alive()) return;
        m_countTxt.Value = _countShowType == CountShowType.ShowAll || _countShowType == CountShowType.MissOne && count > 1 ? $"{count}" : "";
    }

    /// <summary>Hides what only some kinds of items show.</summary>
    public void CloseOther() => GameTools.SetActiveSafe(m_equipNode, false);

    public void ShowLevel(int level)
    {
        if (!m_equipNode.Alive()) return;
        m_equipNode.Active = true;
        if (!_equip.Alive()) _equip = UIResourceCreator.GetUIComponent<UIItemEquip>("UI/Common/Item/Item_Equip", m_equipNode);
        _equip?.SetLevel(level);
    }

    static void Show(QevImage? image, string atlas, string sprite)
    {
        if (image.Alive()) image.SetImage(atlas, sprite);
    }
}
