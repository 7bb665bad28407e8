/*
 * Builds the road of prizes and keeps it in step with CarnivalManager. BuildRoad makes a chest or
 * an open prize for each reward, and each leaves an action in _states that reads the manager anew,
 * so RefreshActiveStates can redraw them without knowing their kind. The bar is drawn apart from
 * that, from the points it is given. A tap goes through ClickActiveRewardNormal, which claims the
 * prize or shows its content.
 */
using System.Numerics;
using Brimwold.UI;

namespace Brimwold;

// The road: seven prizes on a bar of points, and a large one at its end.
public sealed partial class CarnivalPanelCtrl
{
    /// <summary>The bar of the road. Each prize stands at the end of a part, and all parts are equally long.</summary>
    public TipsProgressCtrl ActiveProgrsss = null!;

    /// <summary>The points fly there.</summary>
    public Node ActivePos = null!;

    /// <summary>The patterns of a chest, and of a prize that is seen.</summary>
    public Node BoxItem = null!, EquipOne = null!;
    public List<Node> RewardBoxRoots = [];
    public Node BigReward = null!, BigRewardTick = null!;
    public EquipOneCtrl BigRewardEquip = null!;
    public RewardItemCtrl BigRewardItem = null!;

    /// <summary>Shows whether a prize can be claimed or was, in their order.</summary>
    readonly List<Action> _states = [];

    /// <summary>
    /// Each call copies the prizes and adds to _states, so it should run once for a panel.
    /// </summary>
    void BuildRoad()
    {
        // Ids start at 1, so prize 1 stands on root 0. An id beyond the roots gets the large
        // prize, which is already in place and is not copied.
        foreach (var reward in Carnival.ActiveRewards)
            if (reward.Id > RewardBoxRoots.Count) BuildPrize(reward, BigReward, "activeText", BigRewardTick, BigRewardEquip, BigRewardItem);
            else if (reward.IfEquip)
            {
                var prize = EquipOne.Copy(RewardBoxRoots[reward.Id - 1]);
                BuildPrize(reward, prize, "fg/activeText", prize.FindBelow("tick")!, prize.FindBelow("EquipOne")!.Get<EquipOneCtrl>()!, prize.FindBelow("RewardOne")!.Get<RewardItemCtrl>()!);
            }
            else BuildChest(reward, BoxItem.Copy(RewardBoxRoots[reward.Id - 1]));
        RefreshActiveProgress(Carnival.ActivePoints);
        RefreshActiveStates();
    }

    void BuildChest(CarnivalActiveReward reward, Node node)
    {
        var chest = node.Get<CarnivalBoxItemCtrl>()!;
        node.Find("fg/activeText")!.Get<Text>()!.Value = $"{reward.NeedActive}";
        chest.Button!.onClick = () => ClickActiveRewardNormal(reward, chest.Image_Box.Node.Position);
        _states.Add(() =>
        {
            bool claimed = ShowLight(reward, node);
            chest.Image_Box.Sprite = SpriteManager.GetCarnivalUI($"baoxiang_{(claimed ? "open" : "idle")}_{(reward.IsChooseReward ? 2 : 1)}");
            // Not grey: the open chest tells it.
            chest.Button.Interactable = !claimed;
        });
    }

    /// <summary>
    /// The node must hold the text at the path in points and a child named UIFX. Only the first
    /// item of the reward is shown.
    /// </summary>
    void BuildPrize(CarnivalActiveReward reward, Node node, string points, Node tick, EquipOneCtrl equip, RewardItemCtrl item)
    {
        node.Find(points)!.Get<Text>()!.Value = $"{reward.NeedActive}";
        var shown = reward.Items[0];
        // Both views exist on the node; equipment uses one and everything else the other.
        bool isEquip = shown.DropType == ItemType.eEquip;
        (equip.Node.Active, item.Node.Active) = (isEquip, !isEquip);
        if (isEquip) equip.Init(0, new EquipItemData(new() { EquipID = shown.DropId }), _ => ClickActiveRewardNormal(reward, equip.ImageBG.Node.Position), null);
        else
        {
            item.SetData(shown);
            item.OnClickAction = (_, position) => ClickActiveRewardNormal(reward, position);
        }
        _states.Add(() => tick.Active = ShowLight(reward, node));
    }

    /// <returns>Whether it was claimed.</returns>
    static bool ShowLight(CarnivalActiveReward reward, Node node)
    {
        bool claimed = Carnival.IsActiveRewardClaimed(reward.Id);
        // Lit only between reaching the points and claiming the prize.
        node.Find("UIFX")!.Active = !claimed && Carnival.ActivePoints >= reward.NeedActive;
        return claimed;
    }

    void RefreshActiveStates()
    {
        foreach (var show in _states) show();
    }

    /// <summary>Points that are still flying never make it shorter.</summary>
    void RefreshActiveProgress(int points)
    {
        // A text that is not a number counts as nothing shown yet and is replaced. Equal points
        // pass and redraw the bar.
        if (int.TryParse(TotalActive.Value, out int shown) && shown > points) return;
        TotalActive.Value = $"{points}";
        var road = Carnival.ActiveRewards;
        // A prize whose points are met exactly counts as passed. When none is left, the bar is
        // full.
        int next = road.FindIndex(reward => reward.NeedActive > points);
        if (next < 0) ActiveProgrsss.Value = 1;
        else
        {
            int from = next == 0 ? 0 : road[next - 1].NeedActive;
            // Full parts plus the share of the current one. If the first two of eight prizes need
            // 20 and 50, then 35 points give next 1 and from 20, so (1 + 15 / 30) / 8 = 0.1875.
            ActiveProgrsss.Value = (next + (float)(points - from) / (road[next].NeedActive - from)) / road.Count;
        }
    }

    /// <summary>Claims it, or shows what it will be.</summary>
    static void ClickActiveRewardNormal(CarnivalActiveReward reward, Vector3 position)
    {
        // An open prize can still be tapped after it was claimed, unlike a chest, so the tap has
        // to end here.
        if (Carnival.IsActiveRewardClaimed(reward.Id)) return;
        bool reached = Carnival.ActivePoints >= reward.NeedActive;
        // The choice opens even before the points are reached, but then without an action to
        // claim, and with the number of points still missing.
        if (reward.IsChooseReward)
            QevGame.UI.OpenUI(WindowID.SelectGiftPanel, new SelectGiftParam(reward.Items[0].DropId,
                reached ? index => send_get_active(reward.Id, index) : null, missing: reward.NeedActive - Carnival.ActivePoints));
        else if (reached) send_get_active(reward.Id, 0);
        else QevGame.UI.OpenUI(WindowID.ChapterBoxInfo, new UIChapterBoxInfo.ChapterBoxInfoParam(reward.RewardConfig, position));
    }

    /// <summary>
    /// Index 0 is sent where there is nothing to choose. The tick and the light do not change here,
    /// as the manager first takes in the answer and then pushes
    /// CarnivalPanel_RefreshActiveItemState.
    /// </summary>
    static void send_get_active(int id, int selectIndex)
    {
        var analytics = QevGame.Sdk.Analytics;
        // Analytics may be absent, and the claim goes on without it. Id and kind are set before
        // the request, the items only once the answer names them.
        analytics?.SetCarnivalId(id);
        analytics?.SetCarnivalGetType(ECarnivalGetType.ROAD_MAP);
        Carnival.RequestGetCarnivalActiveReward(id, selectIndex, answer =>
        {
            analytics?.SetAllItems(answer.CommonData);
            analytics?.Track_Carnival_Get(SdkAnalytics.Const_Success, "", "");
            QevGame.UI.ShowCommonRewardDtos(answer.CommonData?.Reward);
        }, CarnivalTaskOneCtrl.TellFailure);
    }
}
