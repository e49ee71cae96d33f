using System.Globalization;

namespace VIDA;

// The ailments that an action may cause, one after the other.
public partial class TargetPlate
{
    private const float COND_HIT_CHANGE_TIME = 1;

    private static readonly EUnitCondition[] AllConditions = Enum.GetValues<EUnitCondition>();

    public GameObject? GoCondHit;
    public Label? TextCondName;

    /// <summary>A picture for each condition, in their order.</summary>
    public ImageArray? ImageCondIcon;
    public Label? TextCondPer;

    private List<LogSkill.Target.CondHit> mCondHitLists = [];
    private int mCondHitIndex;
    private float mCondHitPassedTime;

    public void SetCondHit(List<LogSkill.Target.CondHit>? cond_hit_lists)
    {
        mCondHitLists = cond_hit_lists ?? [];
        SetActive(GoCondHit, mCondHitLists.Count > 0);
        if (mCondHitLists.Count == 0) return;
        (mCondHitIndex, mCondHitPassedTime) = (0, 0);
        DispCondHit(0);
    }

    public void DispCondHit(int index)
    {
        if (mCondHitLists.Count == 0) return;
        var hit = mCondHitLists[index];
        int place = Array.IndexOf(AllConditions, hit.Cond);
        if (TextCondName && place >= 0) TextCondName!.Text = LocalizedText.Get(Unit.StrNameUnitConds[place]);
        if (ImageCondIcon && place >= 0 && place < ImageCondIcon!.Images.Length) ImageCondIcon.ImageIndex = place;
        if (TextCondPer) TextCondPer!.Text = hit.Per.ToString(CultureInfo.InvariantCulture);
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
