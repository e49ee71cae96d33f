using static VIDA.ParameterTypes;

namespace VIDA;

// The units that players bring into a room, and whose turn it is there.
public partial class GameParameter
{
    private static bool IsInRoomScene => GameUtility.GetCurrentScene() == GameUtility.EScene.HOME_MULTI;
    private static bool IsTogether => IsInRoomScene || GameUtility.GetCurrentScene() == GameUtility.EScene.BATTLE_MULTI;
    private static int MultiRewardsLeft => Player.ChallengeMultiMax - Player.ChallengeMultiNum;

    private static void AddRoomUnits(ValueTable t)
    {
        Brought(MULTI_PLAYER_UNIT_ICON, static (p, unit) => p.ShowFaceOf(unit));
        Brought(MULTI_PLAYER_UNIT_JOBRANK, static (p, unit) => p.SetGauge(unit.CurrentJob?.Rank ?? 0, unit.GetJobRankCap()));
        Brought(MULTI_PLAYER_UNIT_JOBRANKFRAME, static (p, unit) => p.SetImageIndex(unit.CurrentJob?.Rank ?? 0));
        Brought(MULTI_PLAYER_UNIT_JOBICON, static (p, unit) => p.LoadIconOrReset(unit.CurrentJob?.Param is { } job ? AssetPath.JobIconSmall(job) : null));
        Brought(MULTI_PLAYER_UNIT_RARITY, static (p, unit) => p.ShowRarity(unit));
        Brought(MULTI_PLAYER_UNIT_ELEMENT, static (p, unit) => p.SetState("element", (int)unit.Element));
        Brought(MULTI_PLAYER_UNIT_LEVEL, static (p, unit) => p.SetGauge(unit.CalcLevel(), MostLevels));
        t.When(MULTI_PLAYER_UNIT_ICON_FRAME, static p => p.IsSlotOfRoom());
        t.When(MULTI_CURRENT_ROOM_UNIT_SLOT_ENABLE, static p => IsInRoomScene && p.IsSlotOfRoom());
        t.When(MULTI_CURRENT_ROOM_UNIT_SLOT_DISABLE, static p => IsInRoomScene && !p.IsSlotOfRoom());
        t.When(MULTI_CURRENT_ROOM_UNIT_SLOT_VALID, static p => IsInRoomScene && p.GetBroughtUnit() is not null);
        t.Add(MULTI_CURRENT_ROOM_UNIT_SLOT_DISABLE_NOT_INTERACTIVE, static p => p.Get<Button>()?.Interactable = !(IsInRoomScene && p.IsSlotOfRoom()));
        Strength(MULTI_PARTY_TOTALATK, static _ => GlobalVars.SelectedMultiPlayerData);
        Strength(MULTI_TOWER_UI_PARTY_TOTALATK, static p => p.SeatedPlayer());

        t.Add(QUEST_MULTI_TYPE, static p => p.GetQuestParam(), static (p, _) => p.SetImageIndex(GlobalVars.SelectedMultiPlayQuestIsEvent ? 1 : 0));
        t.When(MULTI_QUEST_IS_LEADERSKILL, static p => p.Bound<QuestParam>() is { IsMultiLeaderSkill: true });
        t.Add(QUEST_IS_MULTI, static p =>
        {
            if (p.Index < 2) p.Show(IsTogether == (p.Index == 1));
            else p.Get<Button>()?.Interactable = IsTogether == (p.Index == 3);
        });
        t.Add(MULTI_REST_REWARD_IS_ZERO, static p =>
        {
            if (!IsTogether) return;
            p.Show(p.Index switch
            {
                0 => MultiRewardsLeft < 1,
                1 => MultiRewardsLeft > 0,
                2 => MultiRewardsLeft >= 0,
                3 => MultiRewardsLeft < 0,
                4 => MultiRewardsLeft == 0,
                _ => MultiRewardsLeft != 0,
            });
        });

        t.Text(MULTI_ROOM_OWNER_PLAYER_INDEX, static _ => Rooms.GetHost() is { } host ? $"{host.photonPlayerID}" : null);
        t.Add(MULTI_OWNER_STATE, static p =>
        {
            bool holds = Rooms.GetHost() is { } host && (int)host.data.state == p.InstanceType;
            if (p.Index == 1 && p.Get<Button>() is { } button) button.Interactable = holds;
            else p.Show(holds && p.Index is 0 or 1);
        });
        t.When(MULTIPLAY_RESUME_PLAYER_IS_HOST, static _ => Stage?.CurrentResumePlayer is { } player && Rooms.IsHost(player));
        t.Text(MULTI_UI_CURRENT_PLAYER_NAME, static p => GetActingName(p.Index == 2) is not { } name ? null : p.Index switch
        {
            1 => $"{name} {LocalizedText.Get("sys.MULTI_BATTLE_THINKING")}",
            2 => name + LocalizedText.Get("sys.MULTI_BATTLE_NOWTURN"),
            _ => name,
        });
        t.Text(MULTI_CURRENT_PLAYER_INDEX_ULMY, static p => Battle?.CurrentUnit is { } unit ? string.Format(null, p.mDefaultValue, unit.OwnerPlayerIndex) : null);
        Acting(MULTI_CURRENT_PLAYER_IS_DISCONNECTED, static (p, _) => IsActingPlayerHere == (p.Index == 1));
        Acting(MULTI_CURRENT_PLAYER_IS_ROOM_OWNER, static (_, player) => !GameManager.Instance.IsRankMatch && Rooms.IsHost(player));
        Acting(MULTI_CURRENT_PLAYER_IS_SUPPORTAI, static (_, player) => player.data.isSupportAI);
        Acting(MULTI_CURRENT_PLAYER_IS_AUTO, static (_, _) => GameManager.Instance is { IsRankMatch: false, IsMultiVersus: false } && Stage!.IsMultiPlayerAuto(Battle!.CurrentUnit!, true));

        t.Text(MULTI_TOWER_FLOOR, static _ => OwnRoom is { } room ? LocalizedText.Get("sys.MULTI_TOWER_FLOOR_NAME", room.floor) : null);
        t.Flag(MULTI_TOWER_IS_CAN_SKIP, static _ => GameManager.Instance.IsMTCanSkip());
        t.Add(MULTI_TOWER_CONDITION_NOT_SORO, static p => p.mText.OrNull()?.Enabled = p.GetQuestParam()?.EntryCondition is { is_not_solo: true });
        t.Add(MULTI_CURRENT_ROOM_SPEED, static _ => OwnRoom ?? GameManager.Instance.AudienceRoomParam?.data, static (p, room) =>
        {
            if (Stage is { CurrentQuest: not null, IsPlayingPvp: true } && room.btlSpd != 2) p.SetImageIndex(1);
            else if (PlaceOfSpeed(room.btlSpd) is >= 0 and var place) p.SetImageIndex(place);
        });
        t.Add(MULTI_CURRENT_ROOM_AUTOPERMISSION, static p =>
        {
            bool isRanked = Battle?.GetQuest()?.type == QuestTypes.RankMatch, isAllowed = OwnRoom is { autoAllowed: true };
            p.Show(isAllowed ? p.Index != 1 : isRanked);
            p.SetImageIndex(isAllowed || GameUtility.Config_UseAutoPlayRM.Value ? 1 : 0);
        });

        void Brought(ParameterTypes type, Action<GameParameter, UnitData> show) => t.Add(type, static p => p.GetBroughtUnit(), show);

        void Strength(ParameterTypes type, Func<GameParameter, PhotonPlayerData?> whose) => t.Add(type, p => whose(p)?.units, static (p, units) =>
            p.SetTextValue(PartyUtility.CalcTotalAttack(units.Where(static entry => entry.slot < Rooms.GetUnitSlotMax()).Select(static entry => entry.unit))));

        void Acting(ParameterTypes type, Func<GameParameter, PhotonPlayerParameter, bool> holds) =>
            t.When(type, p => !GameManager.Instance.AudienceMode && !GameManager.Instance.IsVSCpuBattle && ActingPlayer is { } player && holds(p, player));
    }

    /// <summary>A machine may be told from people by what follows its name, but not in ranked matches, where it stands in for one.</summary>
    private static string? GetActingName(bool marksMachine)
    {
        if (ActingPlayer is { } player) return player.data.playerName;
        if (!GameManager.Instance.IsVSCpuBattle || Battle?.CurrentUnit is not { } unit) return null;
        if (unit.OwnerPlayerIndex == 1) return Player.Name;
        return GlobalVars.VersusCpu.Get()?.Name + (marksMachine && !GameManager.Instance.IsRankMatch ? LocalizedText.Get("sys.MULTI_VS_CPU") : "");
    }

    private UnitData? GetBroughtUnit() => SeatedPlayer()?.units?.FirstOrDefault(entry => entry.slot == Index)?.unit;

    private bool IsSlotOfRoom() => Index >= 0 && Index < Rooms.GetUnitSlotMax();

    private void ShowRarity(UnitData unit)
    {
        if (this.Get<StarGauge>() is { } stars) (stars.Max, stars.Value) = (unit.GetRarityCap() + 1, unit.Rarity + 1);
        else SetState("rare", unit.Rarity);
    }
}
