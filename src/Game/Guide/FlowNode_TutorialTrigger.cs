namespace VIDA;

/// <summary>Enters the graph of a tutorial battle at a moment of the battle.</summary>
[Pin(PIN_IN_ACTIVATE, "Activate", PinTypes.Input, 0)]
[Pin(PIN_IN_DEACTIVATE, "Deactivate", PinTypes.Input, 1)]
[Pin(PIN_IN_FORCE, "ForceExec", PinTypes.Input, 2)]
[Pin(PIN_OUT_TRIGGERED, "Triggered", PinTypes.Output, 10)]
public partial class FlowNode_TutorialTrigger : FlowNode
{
    public const int PIN_IN_ACTIVATE = 0, PIN_IN_DEACTIVATE = 1, PIN_IN_FORCE = 2, PIN_OUT_TRIGGERED = 10;

    public ActivateFlags Flags = ActivateFlags.AutoDeactivate;
    public TriggerTypes TriggerType;

    /// <summary>The only unit that counts, if given.</summary>
    public string sVal0 = "";
    public string sVal1 = "";

    /// <summary>The only turn that counts, unless negative.</summary>
    public int iVal0;

    /// <summary>How far beside the unit a mask lies.</summary>
    public int iVal1;

    /// <summary>Stays when the player skips the explanation.</summary>
    public bool DontSkipFlag;

    [Flags]
    public enum ActivateFlags
    {
        AutoActivate = 1,
        AutoDeactivate = 2,
    }

    public enum TriggerTypes
    {
        None = 0,
        UnitStart = 10,
        UnitSkillStart = 11,
        UnitMoveStart = 12,
        UnitSkillEnd = 13,
        UnitEnd = 14,
        TargetChange = 15,
        HotTargetsChange = 16,
        UnitSelectDirection = 17,
        MapStart = 18,
        FinishCameraUnitFocus = 19,
        CloseBattleInfo = 20,
        MapEnd = 21,
        SkipBattleExplain = 100,
    }

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_ACTIVATE: Enabled = true; break;
            case PIN_IN_DEACTIVATE: Enabled = false; break;
            case PIN_IN_FORCE: ForceExec(); break;
        }
    }

    public void OnUnitStart(Unit unit, int turn) => TriggerFor(TriggerTypes.UnitStart, unit, turn);
    public void OnUnitEnd(Unit unit, int turn) => TriggerFor(TriggerTypes.UnitEnd, unit, turn);
    public void OnUnitMoveStart(Unit unit, int turn) => TriggerFor(TriggerTypes.UnitMoveStart, unit, turn);
    public void OnUnitSkillStart(Unit unit, int turn) => TriggerFor(TriggerTypes.UnitSkillStart, unit, turn);
    public void OnUnitSkillEnd(Unit unit, int turn) => TriggerFor(TriggerTypes.UnitSkillEnd, unit, turn);
    public void OnTargetChange(Unit target, int turn) => TriggerFor(TriggerTypes.TargetChange, target, turn);

    public void OnMapStart() => TriggerIf(TriggerType == TriggerTypes.MapStart);
    public void OnMapEnd() => TriggerIf(TriggerType == TriggerTypes.MapEnd);

    public void TriggerIf(bool b)
    {
        if (b) Trigger();
    }

    protected override void Awake() => Enabled = (Flags & ActivateFlags.AutoActivate) != 0;

    private void TriggerFor(TriggerTypes type, Unit unit, int turn) => TriggerIf(TriggerType == type && CompareUnit(unit, turn));

    private bool CompareUnit(Unit unit, int turn) =>
        (string.IsNullOrEmpty(sVal0) || sVal0 == unit.UniqueName) && (iVal0 < 0 || iVal0 == turn);

    private void Trigger()
    {
        if (!Enabled) return;
        ActivateOutputLinks(PIN_OUT_TRIGGERED);
        Enabled = (Flags & ActivateFlags.AutoDeactivate) == 0;
    }

    private void ForceExec()
    {
        if (TriggerType == TriggerTypes.SkipBattleExplain)
        {
            foreach (var other in this.GetAll<FlowNode_TutorialTrigger>())
                if (!other.DontSkipFlag) other.TriggerType = TriggerTypes.None;
        }
        else if (TriggerType == TriggerTypes.CloseBattleInfo)
        {
            SceneBattle.Instance.OrNull()?.SelectUnitDir(EUnitDirection.PositiveX);
        }
    }
}
