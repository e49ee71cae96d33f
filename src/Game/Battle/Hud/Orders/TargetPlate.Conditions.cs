using System.Globalization;

namespace VIDA;

// The ailments that an action may cause and what it does to the next turn, one after the other.
public partial class TargetPlate
{
    private const float COND_HIT_CHANGE_TIME = 1;

    private static readonly EUnitCondition[] AllConditions = Enum.GetValues<EUnitCondition>();

    public GameObject? GoCondHit;
    public Label? TextCondName;

    /// <summary>A picture for each condition, in their order.</summary>
    public ImageArray? ImageCondIcon;
    public Label? TextCondPer;

    private readonly List<(string Name, int Sign, int Chance)> mCondHitLists = [];
    private int mCondHitIndex;
    private float mCondHitPassedTime;

    public void SetCondHit(List<LogSkill.Target.CondHit>? cond_hit_lists)
    {
        mCondHitLists.Clear();
        foreach (var hit in cond_hit_lists ?? [])
            if (Array.IndexOf(AllConditions, hit.Cond) is >= 0 and var place) mCondHitLists.Add((LocalizedText.Get(Unit.StrNameUnitConds[place]), place, hit.Per));
        ShowFirst();
    }

    /// <summary>The target's next turn comes sooner, or later.</summary>
    /// <param name="change">In the units of the clock.</param>
    /// <param name="chance">In percent.</param>
    public void AddTurnChange(int change, int chance)
    {
        if (SceneBattle.ChangeOfCharge(change) is not { } text) return;
        SetActive(AttackInfoPlate, true);
        mCondHitLists.Add((text, Array.IndexOf(AllConditions, change > 0 ? EUnitCondition.Fast : EUnitCondition.Slow), chance));
        ShowFirst();
    }

    public void DispCondHit(int index)
    {
        if (mCondHitLists.Count == 0) return;
        var (name, sign, chance) = mCondHitLists[index];
        if (TextCondName) TextCondName!.Text = name;
        if (ImageCondIcon && sign < ImageCondIcon!.Images.Length) ImageCondIcon.ImageIndex = sign;
        if (TextCondPer) TextCondPer!.Text = chance.ToString(CultureInfo.InvariantCulture);
    }

    private void ShowFirst()
    {
        SetActive(GoCondHit, mCondHitLists.Count > 0);
        (mCondHitIndex, mCondHitPassedTime) = (0, 0);
        DispCondHit(0);
    }

    private void CycleCondHits()
    {
        if (mCondHitLists.Count < 2) return;
        mCondHitPassedTime += Clock.Delta;
        if (mCondHitPassedTime < COND_HIT_CHANGE_TIME) return;
        mCondHitPassedTime = 0;
        mCondHitIndex = (mCondHitIndex + 1) % mCondHitLists.Count;
        DispCondHit(mCondHitIndex);
    }
}
