namespace VIDA;

// What figures ask of the scene while they perform.
public partial class SceneBattle
{
    private readonly List<TacticsUnitController> mUnitsInBattle = [];
    internal GameObject? mKnockBackEffect;
    internal GameObject? mJumpFallEffect;

    public GameObject? KnockBackEffect => mKnockBackEffect.OrNull();
    public GameObject? JumpFallEffect => mJumpFallEffect.OrNull();

    /// <summary>Those who take part in the current skill.</summary>
    public TacticsUnitController[] GetActiveUnits() => [.. mUnitsInBattle];

    public GameObject? GetJumpSpotEffect(Unit unit) => throw new NotImplementedException();
    public void PlayBGM() => throw new NotImplementedException();
    public Vector3 CalcGridCenter(Grid? grid) => throw new NotImplementedException();
    public Vector3 CalcGridCenter(int x, int y) => throw new NotImplementedException();
    public EUnitDirection UnitDirectionFromPosition(Vector3 self, Vector3 target, SkillParam? skill_param) => throw new NotImplementedException();
}
