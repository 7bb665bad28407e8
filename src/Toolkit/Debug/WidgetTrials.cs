/*
 * Three trials of widgets that share nothing with one another. Each prepares itself in Start; the
 * list and the figures then wait for calls to their public methods.
 */
using System.Globalization;
using Qev.UI;

namespace Brimwold;

/// <summary>A list without end, with buttons that change it.</summary>
public sealed class Test_GridInfinity : Component
{
    public InfinityScrollGroup infinity = null!;
    public Node? copyItem;
    public int initItemCount, initDisplayCount;
    public InputField inputItemIndex = null!;

    public void ScrollTo()
    {
        if (int.TryParse(inputItemIndex.Value, CultureInfo.InvariantCulture, out int index)) infinity.ScrollToItem(index);
    }

    public void Refresh() => infinity.RefreshAll();
    /// <summary>
    /// Changes the field first, so after Start initItemCount holds the present count and no longer
    /// the first one.
    /// </summary>
    public void ItemCountPlus() => infinity.SetItemCount(++initItemCount);
    public void ItemCountMinus() => infinity.SetItemCount(--initItemCount);

    protected override void Start()
    {
        // Index 7 is shown as 0007. The copied cell needs a child named Text that carries a Text.
        infinity.RegUpdateCallback(static (index, cell) => cell.Find("Text")!.Get<Text>()!.Value = $"{index:D4}");
        infinity.Init(initDisplayCount, initItemCount, copyItem);
    }
}

/// <summary>Fetches a picture from the web.</summary>
public sealed class ImageLoaderDemo : Component
{
    public ImageLoader loader = null!;
    public string Address = "";

    protected override void Start() => loader.LoadIcon(Address, "demo");
}

/// <summary>Plays a state on every figure below a node whose parent can be seen.</summary>
public sealed class EffectEditController : Component
{
    public Node PetRoot = null!;

    List<Animator> _animators = [];

    /// <summary>
    /// The parent is looked at on each call, so a figure that is hidden now can play once its
    /// parent is shown.
    /// </summary>
    public void PlayAni(string name)
    {
        foreach (var animator in _animators)
            if (animator.Node.Parent is { Active: true }) animator.Play(name);
    }

    /// <summary>
    /// Hidden figures are collected too, because the list is built just once; those added later are
    /// not in it.
    /// </summary>
    protected override void Start() => _animators = [.. PetRoot.AllBelow<Animator>(inactive: true)];
}
