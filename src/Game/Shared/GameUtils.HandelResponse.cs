/*
 * Spreads the CommonData of an answer over the records in GameDataHub.User and the managers.
 * HandleResponse_CommonDataInternal is the way in: TakeTotals hands each total to its own method,
 * then come equipment, the red dots and the analytics. Methods for an Update message check its
 * IsChange; several then pass the record inside to a second method, which can also be called with
 * a bare record.
 */
using Proto.Common;

namespace Brimwold;

public static partial class GameUtils
{
    /// <summary>
    /// Takes what an answer of the server has changed over into the records, before the window that asked hears of the answer. What is
    /// missing has not changed. Every answer tells the same totals, so that one which comes late can be passed over; what it gave has still
    /// to be added.
    /// </summary>
    public static class HandelResponse
    {
        static GameDataUser Player => GameDataHub.User;

        public static void HandleResponse_CommonDataInternal(CommonData? data)
        {
            if (data == null) return;
            // Guards the totals alone. An older answer must not set gold or level back to what
            // they were before a newer one.
            if (!Player.Account.IsOvertaken(data.AnswerNumber)) TakeTotals(data);
            // Stands outside the check above, so that the equipment of a late answer still
            // arrives.
            HandleResponse_EquipmentDto(data.Equipment);
            // Comes after the records are written, so that whoever hears it can read the new
            // state.
            QevGame.Event.PushEvent(EventType.UIMain_UpdateRedNode);

            // A new level counts as gain when it brings a reward; a missing UpdateUserLevel simply
            // fails the pattern. One answer can be both gain and cost, so the two are tracked
            // apart.
            bool gained = data.Reward.Count > 0 || data.Equipment.Count > 0 || data.UpdateUserLevel is { IsChange: true, LevelUpReward.Count: > 0 };
            if (gained) QevGame.Sdk.Analytics?.Track_Get(data);
            if (data.DeleteEquipIds.Count > 0 || data.CostItems.Count > 0) QevGame.Sdk.Analytics?.Track_Cost(data);
        }

        static void TakeTotals(CommonData data)
        {
            // Keeps the number from falling: with 8 noted, a 6 leaves it at 8.
            Player.Account.LastAnswer = Math.Max(Player.Account.LastAnswer, data.AnswerNumber);
            HandleResponse_UpdateUserCurrency(data.UpdateUserCurrency);
            HandleResponse_UpdateUserLevel(data.UpdateUserLevel);
            HandleResponse_UpdateUserMission(data.UpdateUserMission);
            HandleResponse_ItemDto(data.Items);
            HandleResponse_UpdateUserLife(data.UpdateUserLifeValue);
            HandleResponse_UpdateTaskRedDot(data.TaskRedPoint);
            HandleResponse_TransId(data.UpdateTransId);
            HandleResponse_AdsShow(data.UpdateAdData);
            HandleResponse_RefreshCarnivalRedeNodeState(data.SevenDayTaskRedPoint);
        }

        public static void HandleResponse_UpdateUserCurrency(UpdateUserCurrency? ucur)
        {
            // The pattern covers both a missing message and one that reports no change.
            if (ucur is { IsChange: true }) HandleResponse_UserCurrency(ucur.UserCurrency);
        }

        public static void HandleResponse_UserCurrency(UserCurrency? cur)
        {
            if (cur == null) return;
            // These are totals and take the place of the old ones. Adding them would count the
            // same coins again with the next answer.
            Player.SetGold((int)cur.Coins);
            Player.SetDiamond((int)cur.Diamonds);
        }

        public static void HandleResponse_UpdateUserLevel(UpdateUserLevel? updatelevel)
        {
            if (updatelevel is { IsChange: true }) HandleResponse_UserLevel(updatelevel.UserLevel);
        }

        /// <summary>A level that the player has not heard of is news, whichever answer tells it: that to his battle may have been lost.</summary>
        public static void HandleResponse_UserLevel(UserLevel? level)
        {
            if (level == null) return;
            GLog.Log($"####DEBUG update level: {level.Level}, {level.Exp}");
            // Has to be read before SetLevel overwrites it.
            int before = Player.Info.Level;
            Player.SetLevel((int)level.Level);
            // 0 means that no start is noted. If 3 goes to 4 and then to 5 while the start stays
            // noted, it remains 3, so the news covers both steps.
            if (Player.Info.LevelUpStartLevel == 0) Player.Info.SetLevelUpStartLevel(before);
            Player.SetExp((int)level.Exp);
        }

        public static void HandleResponse_UpdateUserMission(UpdateUserMission? cur)
        {
            // Needs the mission itself as well as the flag; without either, the chapter stays as
            // it is.
            if (cur is { IsChange: true, UserMission: { } mission }) Player.Chapter.SetFromUserMission(mission);
        }

        public static void HandleResponse_ItemDto(IReadOnlyCollection<ItemDto> items)
        {
            // Both get the whole list, scrolls first. An empty list still reaches them, but spares
            // the knapsack its redraw.
            EquipManager.Instance.UpdateScrollsByResponse(items);
            ItemInventory.UpdateByResponse(items);
            if (items.Count > 0) KnapsackManager.RefreshUI();
        }

        public static void HandleResponse_EquipmentDto(IEnumerable<EquipmentDto> equipment) => EquipManager.Instance.UpdateEquipsByResponse(equipment);

        public static void HandleResponse_UpdateUserLife(UpdateUserLifeValue? userLife)
        {
            if (userLife is { IsChange: true }) HandleResponse_UserLife(userLife.UserLifeValue);
        }

        /// <summary>
        /// Takes the server's count first, since the recovery goes on from its value and time
        /// stamp. The out values are of no use here: apply writes the result into the records.
        /// </summary>
        public static void HandleResponse_UserLife(UserLifeValue? userLife)
        {
            if (userLife == null) return;
            TakeUserLife(userLife);
            // What has come back since the server counted.
            Player.TryRecoverPower(TimeMgr.FakeServeUTC, out _, out _, out _, out _, apply: true);
        }

        /// <summary>As the server told it.</summary>
        public static void TakeUserLife(UserLifeValue? userLife)
        {
            if (userLife == null) return;
            Player.SetMaxPower((int)userLife.MaxValue);
            Player.SetPower((int)userLife.Value);
            Player.SetPowerTimestamp((long)userLife.LifeTimestamp);
        }

        /// <summary>Only ever switches it on.</summary>
        public static void HandleResponse_UpdateTaskRedDot(bool ifShowTaskRedDot) => PlayerPrefsManager.Instance.EnableAchievementRedDot(ifShowTaskRedDot);

        public static void HandleResponse_TransId(UpdateTransId? cur)
        {
            // Without a change the old id stays in the account.
            if (cur is { IsChange: true }) Player.Account.SetTransId(cur.TransId);
        }

        public static void HandleResponse_AdsShow(UpdateAdData? updateAdData)
        {
            if (updateAdData is { IsChange: true, AdData: { } adData }) PlayerPrefsManager.Instance.UpdateAdsShowData(adData);
        }

        /// <summary>
        /// Passes false on as well as true, so that listeners can also switch the dot off, unlike
        /// the one for tasks.
        /// </summary>
        public static void HandleResponse_RefreshCarnivalRedeNodeState(bool dataOpenServiceCarnivalTaskRedPoint) =>
            QevGame.Event.PushEvent(EventType.CarnivalData_RedeNode_Refresh, dataOpenServiceCarnivalTaskRedPoint);
    }
}
