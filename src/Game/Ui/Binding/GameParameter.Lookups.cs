/*
 * Finds the data that the value table's entries show, and gives null when there is none.
 * InstanceType is a plain number that each lookup casts to its own enum, so its meaning depends on
 * which method reads it, and Index picks a place within whatever was found. Most lookups end in
 * Bound, which searches from the widget's GameObject; the rest read the player, the selections in
 * GlobalVars or the running battle. GetUnitData and GetItemParam choose between these sources, and
 * other lookups build on them.
 */
namespace VIDA;

// Where the shown data comes from: bound above the widget, chosen by the player, or in the battle.
public partial class GameParameter
{
    /// <summary>
    /// Null when there is no battle, which GetQuestParamAuto uses as its test for being in one.
    /// </summary>
    private static BattleCore? Battle => SceneBattle.Instance.OrNull()?.Battle;

    private T? Bound<T>() where T : class => DataSource.FindDataOfClass<T>(GameObject, null);

    /// <summary>
    /// Only CurrentTurn reads the battle; with every other InstanceType the bound Unit is returned,
    /// even where GetUnitData would choose a party or arena unit.
    /// </summary>
    private Unit? GetUnit() => (UnitInstanceTypes)InstanceType == UnitInstanceTypes.CurrentTurn ? Battle?.CurrentUnit : Bound<Unit>();

    private UnitData? GetUnitData()
    {
        var type = (UnitInstanceTypes)InstanceType;
        // In the ranges the place is the distance from the first member: PartyUnit0 gives 0, the
        // first member of the selected party. This needs the enum members of a range to be
        // numbered without gaps. A place beyond the list gives null through ElementAtOrDefault,
        // and so does a type without an arm.
        return type switch
        {
            UnitInstanceTypes.Any => Bound<UnitData>() ?? GetUnit()?.UnitData,
            UnitInstanceTypes.CurrentTurn => Battle?.CurrentUnit?.UnitData,
            >= UnitInstanceTypes.ArenaPlayerUnit0 and <= UnitInstanceTypes.ArenaPlayerUnit2 =>
                Bound<ArenaPlayer>()?.Unit?.ElementAtOrDefault(type - UnitInstanceTypes.ArenaPlayerUnit0),
            >= UnitInstanceTypes.EnemyArenaPlayerUnit0 and <= UnitInstanceTypes.EnemyArenaPlayerUnit2 =>
                GlobalVars.SelectedArenaPlayer.Get()?.Unit?.ElementAtOrDefault(type - UnitInstanceTypes.EnemyArenaPlayerUnit0),
            >= UnitInstanceTypes.PartyUnit0 and <= UnitInstanceTypes.PartyUnit2 =>
                MemberOf(GlobalVars.SelectedPartyIndex, type - UnitInstanceTypes.PartyUnit0),
            UnitInstanceTypes.MultiUnit => MemberOf((int)PlayerPartyTypes.Multiplay, 0),
            UnitInstanceTypes.MultiTowerUnit => MemberOf((int)PlayerPartyTypes.MultiTower, 0),
            >= UnitInstanceTypes.VersusCpuUnit0 and <= UnitInstanceTypes.VersusCpuUnit2 => Bound<VersusCpuData>()?.Units.ElementAtOrDefault(type - UnitInstanceTypes.VersusCpuUnit0),
            >= UnitInstanceTypes.VersusDraftPlayerUnit0 and <= UnitInstanceTypes.VersusDraftPlayerUnit5 =>
                VersusDraftList.VersusDraftUnitDataListPlayer.ElementAtOrDefault(type - UnitInstanceTypes.VersusDraftPlayerUnit0),
            >= UnitInstanceTypes.VersusDraftEnemyUnit0 and <= UnitInstanceTypes.VersusDraftEnemyUnit5 =>
                VersusDraftList.VersusDraftUnitDataListEnemy.ElementAtOrDefault(type - UnitInstanceTypes.VersusDraftEnemyUnit0),
            UnitInstanceTypes.VersusUnit => MemberOf((int)PlayerPartyTypes.Versus, 0),
            UnitInstanceTypes.RankMatchUnit => MemberOf((int)PlayerPartyTypes.RankMatch, 0),
            UnitInstanceTypes.FriendPartyUnit => Player.FindUnitDataByUniqueID(GlobalVars.SelectedSupportUnitUniqueID),
            _ => null,
        };
    }

    /// <summary>
    /// The party stores unique IDs, so the unit itself is fetched from the player. A party number
    /// out of range gives null.
    /// </summary>
    private static UnitData? MemberOf(int party, int place) =>
        Player.Partys.ElementAtOrDefault(party) is { } found ? Player.FindUnitDataByUniqueID(found.GetUnitUniqueID(place)) : null;

    /// <summary>
    /// A directly bound param wins over the one reached through the unit. GetJobParam and
    /// GetAbilityParam keep the same order.
    /// </summary>
    private UnitParam? GetUnitParam() => Bound<UnitParam>() ?? GetUnitData()?.UnitParam;

    private JobParam? GetJobParam() => Bound<JobParam>() ?? Bound<JobData>()?.Param;

    private AbilityParam? GetAbilityParam() => Bound<AbilityParam>() ?? Bound<AbilityData>()?.Param;

    private ArenaPlayer? GetArenaPlayer() =>
        (ArenaPlayerInstanceTypes)InstanceType == ArenaPlayerInstanceTypes.Enemy ? GlobalVars.SelectedArenaPlayer : Bound<ArenaPlayer>();

    /// <summary>
    /// With no support bound, the selected one is shown.
    /// </summary>
    private SupportData? GetSupportData() => Bound<SupportData>() ?? GlobalVars.SelectedSupport;

    /// <summary>
    /// Playing gives null outside a battle and does not fall back to the bound quest;
    /// GetQuestParamAuto does.
    /// </summary>
    private QuestParam? GetQuestParam() => (QuestInstanceTypes)InstanceType switch
    {
        QuestInstanceTypes.Playing => Battle?.GetQuest(),
        QuestInstanceTypes.Selected => GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID),
        _ => Bound<QuestParam>(),
    };

    /// <summary>The quest being played, or outside battles the bound one.</summary>
    private QuestParam? GetQuestParamAuto() => Battle is { } battle ? battle.GetQuest() : Bound<QuestParam>();

    /// <summary>
    /// The cast to uint checks both ends at once: -1 turns into 4294967295 and fails the
    /// comparison, so a negative Index gives null just as one past the end does.
    /// </summary>
    private QuestBonusObjective? GetObjective(QuestParam? quest) => quest?.bonusObjective is { } all && (uint)Index < all.Length ? all[Index] : null;

    private ItemParam? GetItemParam() => (ItemInstanceTypes)InstanceType switch
    {
        ItemInstanceTypes.Any => Bound<ItemData>()?.Param ?? Bound<ItemParam>(),
        ItemInstanceTypes.Inventory => GetInventoryItemData()?.Param,
        ItemInstanceTypes.QuestReward => GetQuestReward()?.Item,
        ItemInstanceTypes.Equipment => Bound<EquipData>()?.ItemParam,
        ItemInstanceTypes.EnhanceMaterial => Bound<EnhanceMaterial>()?.item?.Param,
        ItemInstanceTypes.SellItem => Bound<SellItem>()?.item.Param,
        ItemInstanceTypes.EnhanceEquipData => Bound<EnhanceEquipData>()?.equip?.ItemParam,
        ItemInstanceTypes.ConsumeItem => Bound<ConsumeItemData>()?.Item,
        _ => null,
    };

    /// <summary>What a star brings; of a tower, what its floor does; of the belfry, what waits on the next floor. The quest is the bound one, or else the one being played.</summary>
    private (ItemParam? Item, int Num)? GetQuestReward()
    {
        // The bound quest comes first here, the reverse of GetQuestParamAuto, so a widget inside a
        // battle can show the rewards of another quest.
        var quest = Bound<QuestParam>() ?? Battle?.GetQuest();
        // A reward that is not an item still returns its number with a null Item, so callers must
        // check Item separately from the result. Only a missing reward makes the whole result
        // null.
        if (quest is { type: QuestTypes.Tower })
            return GetTowerRewardItem(quest) is { } reward ? (reward.type == TowerRewardItem.RewardType.Item ? Found(reward.iname) : null, reward.num) : null;
        if (quest is { IsVersus: true })
        {
            // The floor asked for is one above the player's: at floor 3, the arrival reward of
            // floor 4. As with towers, a reward of another kind keeps its number and has a null
            // Item.
            return GameManager.Instance.GetCurrentVersusTowerParam(Player.VersusTowerFloor + 1) is { } next
                ? (next.ArrivalItemType == VERSUS_ITEM_TYPE.item ? Found(next.ArrivalIteminame) : null, next.ArrivalItemNum) : null;
        }
        // Here an objective whose item is not found gives no result at all, not even its number.
        return GetObjective(quest) is { } objective && Found(objective.item) is { } item ? (item, objective.itemNum) : null;

        static ItemParam? Found(string? iname) => string.IsNullOrEmpty(iname) ? null : GameManager.Instance.MasterParam.GetItemParam(iname, false);
    }

    /// <summary>
    /// Goes from the quest's name to the tower floor, from its reward_id to the reward list, and
    /// takes the entry at Index. A break anywhere in that chain gives null.
    /// </summary>
    private TowerRewardItem? GetTowerRewardItem(QuestParam floor) =>
        GameManager.Instance.FindTowerFloor(floor.iname) is { } found && GameManager.Instance.FindTowerReward(found.reward_id)?.GetTowerRewardItem() is { } all
            ? all.ElementAtOrDefault(Index) : null;

    /// <summary>The rune of whatever is bound: an offer, a rune, its kind or its item.</summary>
    private RuneParam? GetRuneParam()
    {
        var master = GameManager.Instance.MasterParam;
        // A bound offer settles the matter: if it is not an item the answer is null, and the
        // bindings below are not tried.
        if (Bound<ShopItem>() is { } offer) return offer.IsItem ? master.GetRuneParamByItemId(offer.iname) : null;
        // A BindRuneData whose rune or param is missing does not stop the search; a bound
        // RuneParam is tried next, then the item.
        if ((Bound<BindRuneData>()?.Rune?.RuneParam ?? Bound<RuneParam>()) is { } rune) return rune;
        return (Bound<ItemData>()?.Param ?? Bound<ItemParam>()) is { } stone ? master.GetRuneParamByItemId(stone.iname) : null;
    }

    private ItemData? GetInventoryItemData() => Player.Inventory is { } all && (uint)Index < all.Length ? all[Index] : null;

    /// <summary>
    /// The QuestReward arm applies only when an objective exists at Index; otherwise the switch
    /// falls through to null.
    /// </summary>
    private ArtifactParam? GetArtifactParam() => (ArtifactInstanceTypes)InstanceType switch
    {
        ArtifactInstanceTypes.Any => Bound<ArtifactData>()?.ArtifactParam ?? Bound<ArtifactParam>(),
        ArtifactInstanceTypes.QuestReward when GetObjective(GetQuestParamAuto()) is { } objective =>
            GameManager.Instance.MasterParam.GetArtifactParam(objective.item),
        ArtifactInstanceTypes.Trophy => Bound<ArtifactRewardData>()?.ArtifactParam,
        _ => null,
    };

    /// <summary>How many of a quest's bonus objectives are fulfilled, and how many there are.</summary>
    private static void GetQuestObjectiveCount(QuestParam quest, out int compCount, out int maxCount) =>
        (compCount, maxCount) = (quest.GetClearMissionNum(), quest.MissionNum);

    /// <summary>
    /// InstanceType holds the unlock target itself here, not a source of data.
    /// </summary>
    private bool CheckUnlockInstanceType() => Player.CheckUnlock((UnlockTargets)InstanceType);

    /// <summary>
    /// Reads only a bound UnitData, so InstanceType has no influence, unlike in GetUnitData.
    /// </summary>
    private EquipData? GetUnitEquipData() => Bound<UnitData>()?.CurrentEquips?.ElementAtOrDefault(Index);

    private BindRuneData? GetBindRuneData() => InstanceType == 0 ? Bound<BindRuneData>() : null;
}
