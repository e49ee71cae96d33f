/*
 * Gives the battle scene its calls for the display's buttons and counters, for the grid and for
 * choosing a target. The bodies throw NotImplementedException, so a call ends there and changes
 * nothing in the scene. Only the eMaskBattleUI overload of EnableControlBattleUI does something
 * first: it hands its mask on to the uint overload, so both ways in meet in one place.
 */
namespace VIDA;

public partial class SceneBattle
{
    public void InitTouchArea() => throw new NotImplementedException();
    public void CloseBattleUI() => throw new NotImplementedException();
    public void SelectUnitDir(EUnitDirection dir) => throw new NotImplementedException();
    public bool EnableControlBattleUI(uint mask, bool is_enable) => throw new NotImplementedException();
    /// <summary>
    /// The cast keeps the bits of the mask as they are, so a rule about masks needs to be written
    /// only in the uint overload.
    /// </summary>
    public bool EnableControlBattleUI(eMaskBattleUI emask, bool is_enable) => EnableControlBattleUI((uint)emask, is_enable);
    public void ReflectUnitChgButton(Unit unit, bool is_update = false) => throw new NotImplementedException();
    public void RefreshMapCommands() => throw new NotImplementedException();
    public void RefreshOnlyMapCommand() => throw new NotImplementedException();
    public void CancelMapViewMode() => throw new NotImplementedException();
    public void GotoPrepareSkill() => throw new NotImplementedException();
    public bool ConditionalGotoGimmickState() => throw new NotImplementedException();
    public void FinishGimmickState() => throw new NotImplementedException();
    public void TutorialBattleSkip() => throw new NotImplementedException();
    public void ResetUnitPosition() => throw new NotImplementedException();
    public void StepToNear(Unit unit) => throw new NotImplementedException();
    public GridMap<int> CreateCurrentAccessMap() => throw new NotImplementedException();
    public void ShowWalkableGrids(GridMap<int> accessMap, int layerIndex) => throw new NotImplementedException();
    public void ArenaActionCountEnable(bool enable) => throw new NotImplementedException();
    public void ArenaActionCountSet(uint count) => throw new NotImplementedException();
    public void RankingQuestActionCountEnable(bool enable) => throw new NotImplementedException();
    public void RankingQuestActionCountSet(uint count) => throw new NotImplementedException();
    public void RemainingActionCountEnable(bool pc_enable, bool ec_enable) => throw new NotImplementedException();
    public void RemainingActionCountSet(uint pc_count, uint ec_count) => throw new NotImplementedException();

    /// <summary>
    /// The type of the first argument or of accept picks the overload. If both are bare nulls,
    /// either overload fits and the call doesn't compile, which is why GotoMapViewMode casts its
    /// null to SkillData.
    /// </summary>
    public void GotoSelectTarget(SkillData? skill, SelectTargetCallback cancel, SelectTargetPositionWithSkill? accept,
        Unit? defaultTarget = null, bool allowTargetChange = true) => throw new NotImplementedException();

    public void GotoSelectTarget(ItemData item, SelectTargetCallback cancel, SelectTargetPositionWithItem accept,
        Unit? defaultTarget = null, bool allowTargetChange = true) => throw new NotImplementedException();
}
