namespace VIDA;

/// <summary>What would make a unit clearly better in the very next battle, and lies in the bag.</summary>
[Flags]
public enum Growth
{
    None = 0,
    Letters = 1 << 0,
    Rank = 1 << 1,
    Skills = 1 << 2,
    Rune = 1 << 3,
    Card = 1 << 4,
}

// Who should grow. The door "Units", the crew's list, the party window, a closer look and the unit's page all ask here, so that each sign leads to the
// next one, up to the button that does it. After a while there is something for everybody: that is why they ask only of those who go along.
public partial class PlayerData
{
    /// <summary>The level that the story's next quest recommends.</summary>
    public int StoryLevel => FlowNode_SelectLatestChapter.FindLatestQuest()?.lv ?? 0;

    /// <summary>Who goes along in the story.</summary>
    public IEnumerable<UnitData> StoryParty => (mUnits ?? []).Where(IsInStory);

    /// <summary>Something that the unit takes into battle can go up a rank, and that would teach a new skill.</summary>
    public bool ShouldRankUp(AbilityData ability) => CheckRankUpAbility(ability) && ability.GetLearningSkillList(ability.Rank + 1) is { Count: > 0 };

    /// <summary>What it wears, what is in the bag and what that costs are enough for its job's next rank.</summary>
    public static bool CanRankUp(UnitData unit) => unit.CurrentJob is { IsActivated: true } && unit.CheckJobRankUpAllEquip();

    public bool IsInStory(UnitData unit) => Partys.FirstOrDefault()?.IsPartyUnit(unit.UniqueID) == true;

    /// <param name="level">What the quest at hand recommends, unless that is the story's next one.</param>
    public bool WouldBeBetter(UnitData unit, int? level = null) => GrowthOf(unit, level) != Growth.None;

    /// <inheritdoc cref="WouldBeBetter"/>
    public Growth GrowthOf(UnitData unit, int? level = null) =>
        When(Growth.Letters, unit.RisesWith(ExperienceInBag) && unit.CalcLevel() < (level ?? StoryLevel))
        | When(Growth.Rank, CanRankUp(unit))
        | When(Growth.Skills, Array.Exists(unit.CreateEquipAbilitys(), ability => ability is not null && ShouldRankUp(ability)))
        | When(Growth.Rune, HasRuneFor(unit))
        | When(Growth.Card, AutoEquipConceptCard.CanFill(unit, 0));

    private static Growth When(Growth growth, bool isTrue) => isTrue ? growth : Growth.None;
}
