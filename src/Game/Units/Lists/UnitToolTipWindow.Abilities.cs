/*
 * Looks up what an ability teaches at its next rank and shows it after the rank-up, so
 * ExpectAbilityRankUp has to run before TellAbilityRankUp.
 */
namespace VIDA;

// Ranks of abilities, which are taken in a window above this one.
public partial class UnitToolTipWindow : IAbilityScreen
{
    public string Prefab_NewSkillList = "";

    private List<SkillParam> mLessons = [];
    private int mLessonRank;

    public UnitData? CurrentUnit => OwnedUnit is null ? null : mUnit;

    public void ExpectAbilityRankUp(AbilityData ability)
    {
        // Counts from the rank before the rise: an ability at 3 looks up the lessons of 4.
        mLessonRank = ability.Rank + 1;
        mLessons = UnitEnhanceV3.LessonsOf(ability, mLessonRank);
    }

    public void TellAbilityRankUp()
    {
        if (mLessons.Count == 0 || Open<UnitLearnSkillWindow>(Prefab_NewSkillList, this) is not { } lesson) return;
        lesson.Stands(mUnit);
        lesson.Refresh(mLessons, mLessonRank);
        // Emptied so that a second call shows nothing again.
        mLessons = [];
    }

    public void ShowGrowth() => Refresh();
}
