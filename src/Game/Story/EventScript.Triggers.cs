using When = VIDA.EventScript.ScriptSequence.StartConditions;

namespace VIDA;

// The moments of a battle. Each answers the sequence that it started, if any.
public partial class EventScript
{
    public Sequence? OnStart(int startOffset = 0, bool is_auto_forward = false) =>
        StartSequence(static s => s.Trigger == When.Auto, is_auto_forward, startOffset);

    public Sequence? OnPostMapLoad() => On(When.PostMapLoad);
    public Sequence? OnQuestWin() => On(When.Win);
    public Sequence? OnQuestLose() => On(When.Lose);

    /// <param name="turnCount">As goals count turns: the party's.</param>
    public Sequence? OnTurnStart(int turnCount) => On(When.TurnStart, s => s.Turn == turnCount);

    public Sequence? OnUnitStart(TacticsUnitController controller) => On(When.UnitStart, s => IsTurnOf(s, controller));

    public Sequence? OnUnitHPChange(TacticsUnitController controller) =>
        On(When.HPBelowPercent, s => controller.IsA(s.UnitName) && controller.HPPercentage <= s.Percentage);

    public Sequence? OnUnitTurnStart(TacticsUnitController controller, bool isFirstPlay) =>
        On(When.UnitTurnStart, s => IsTurnOf(s, controller), isFirstPlay);

    public Sequence? OnUnitAppear(TacticsUnitController controller, bool isFirstPlay) =>
        On(When.UnitAppear, s => controller.IsA(s.UnitName), isFirstPlay);

    public Sequence? OnUnitDead(TacticsUnitController controller, bool isFirstPlay) =>
        On(When.UnitDead, s => controller.IsA(s.UnitName), isFirstPlay);

    public Sequence? OnUnitWithdraw(TacticsUnitController controller, bool isFirstPlay) =>
        On(When.UnitWithdraw, s => controller.IsA(s.UnitName), isFirstPlay);

    public Sequence? OnStandbyGrid(TacticsUnitController controller, bool isFirstPlay) => On(When.StandbyGrid, s =>
        IsContainsUnit(s.UnitName, controller) && ConvToIntVector2Grid(s.GridXY) is var cell &&
        controller.Unit is { } unit && unit.x == cell.x && unit.y == cell.y, isFirstPlay);

    public Sequence? OnUnitRestHP(TacticsUnitController controller, bool isFirstPlay) => On(When.RestHP, s =>
        controller.IsA(s.UnitName) && controller.Unit is { } unit &&
        ConvToObjectRestHP(s.RestHP).Passes(controller.HPPercentage, unit.CurrentStatus.param.hp), isFirstPlay);

    public Sequence? OnUseSkill(
        SkillTiming timing, TacticsUnitController controller, SkillData? skill, List<TacticsUnitController>? TargetLists, bool isFirstPlay) =>
        On(When.UseSkill, s => s.SkillTiming == (int)timing && IsContainsUnit(s.UnitName, controller) &&
            TargetLists?.Exists(target => IsContainsUnit(s.TargetUnit, target, controller)) == true && IsContainsSkill(s.TargetSkill, skill), isFirstPlay);

    public Sequence? OnRecvSkillElem(TacticsUnitController controller, EElement elem, bool isFirstPlay) =>
        On(When.RecvSkillElem, s => IsContainsUnit(s.UnitName, controller) && (byte)elem == (byte)s.SkillElem, isFirstPlay);

    public Sequence? OnRecvSkillCond(TacticsUnitController controller, EUnitCondition cond, bool isFirstPlay) =>
        On(When.RecvSkillCond, s => IsContainsUnit(s.UnitName, controller) && ((long)cond & s.SkillCond) != 0, isFirstPlay);

    /// <param name="opp">Whoever "other" leaves out.</param>
    public static bool IsContainsUnit(string unit_name, TacticsUnitController? self, TacticsUnitController? opp = null) =>
        !string.IsNullOrEmpty(unit_name) && self.Exists() && unit_name.Split(',').Any(part => part switch
        {
            "pall" => self.Unit?.Side == EUnitSide.Player,
            "eall" => self.Unit?.Side == EUnitSide.Enemy,
            "other" when opp.Exists() => self != opp,
            _ => self.IsA(part),
        });

    public static bool IsContainsSkill(string skill_name, SkillData? skill) => skill is not null && !string.IsNullOrEmpty(skill_name) &&
        (skill_name.Contains("sall", StringComparison.Ordinal) || skill_name.Split(',').Contains(skill.SkillParam?.iname));

    private Sequence? On(When moment, TestCondition? test = null, bool isFirstPlay = true) =>
        StartSequence(s => s.Trigger == moment && (isFirstPlay || !s.IsFirstOnly) && test?.Invoke(s) != false);

    private static bool IsTurnOf(ScriptSequence sequence, TacticsUnitController controller) =>
        controller.IsA(sequence.UnitName) && controller.Unit?.TurnCount == sequence.Turn;
}
