namespace VIDA;

/// <summary>A story scene: what is said and shown at certain moments of a quest. Nobody can play one yet, and there are none.</summary>
public partial class EventScript : DataAsset
{
    public enum SkillTiming
    {
        BEFORE = 0,
        AFTER = 1,
        MAX = 2,
    }

    public ScriptSequence[] mSequences = [];

    public void ResetTriggers()
    {
        foreach (var sequence in mSequences) sequence.Triggered = false;
    }

    public Sequence? OnStart(int startOffset = 0, bool is_auto_forward = false) => throw new NotImplementedException();
    public Sequence? OnPostMapLoad() => throw new NotImplementedException();
    public Sequence? OnQuestWin() => throw new NotImplementedException();
    public Sequence? OnQuestLose() => throw new NotImplementedException();
    public Sequence? OnUnitStart(TacticsUnitController controller) => throw new NotImplementedException();
    public Sequence? OnUnitHPChange(TacticsUnitController controller) => throw new NotImplementedException();
    public Sequence? OnUnitTurnStart(TacticsUnitController controller, bool isFirstPlay) => throw new NotImplementedException();
    public Sequence? OnUnitAppear(TacticsUnitController controller, bool isFirstPlay) => throw new NotImplementedException();
    public Sequence? OnUnitDead(TacticsUnitController controller, bool isFirstPlay) => throw new NotImplementedException();
    public Sequence? OnUnitWithdraw(TacticsUnitController controller, bool isFirstPlay) => throw new NotImplementedException();
    public Sequence? OnStandbyGrid(TacticsUnitController controller, bool isFirstPlay) => throw new NotImplementedException();
    public Sequence? OnUnitRestHP(TacticsUnitController controller, bool isFirstPlay) => throw new NotImplementedException();
    public Sequence? OnRecvSkillElem(TacticsUnitController controller, EElement elem, bool isFirstPlay) => throw new NotImplementedException();
    public Sequence? OnRecvSkillCond(TacticsUnitController controller, EUnitCondition cond, bool isFirstPlay) => throw new NotImplementedException();

    public Sequence? OnUseSkill(SkillTiming timing, TacticsUnitController controller, SkillData? skill, List<TacticsUnitController> TargetLists,
        bool isFirstPlay) => throw new NotImplementedException();

    [Serializable]
    public partial class ScriptSequence
    {
        public bool Triggered;
    }

    /// <summary>A part of the story that plays now.</summary>
    public partial class Sequence : Component
    {
        public bool IsPlaying => throw new NotImplementedException();
    }
}
