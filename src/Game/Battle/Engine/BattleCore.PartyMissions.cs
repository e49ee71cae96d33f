/*
 * Decides whether the player's party fits a mission that limits who may take part. SuitsParty
 * picks the check by mission type and gives it the mission's TypeParam, which the checks read as
 * one name, a list or a number. Most checks go through AllOf, where one unsuitable member fails
 * the mission, while the LimitedUnitID types need just one matching member. The checks only read
 * the party, so they can be asked repeatedly.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Missions that ask for a certain kind of party.</summary>
public sealed partial class BattleCore
{
    public bool IsMissionClearOnlyTargetUnitsConditions(QuestBonusObjective bonus, bool main_only) =>
        AllOf(main_only, unit => Parts(bonus.TypeParam).Contains(unit.UnitParam.iname));

    /// <summary>
    /// An empty tag list fails at once, before the party is looked at. A member whose job has no
    /// known artifact fails the mission too.
    /// </summary>
    public bool IsMissionClearArtifactTypeConditions(QuestBonusObjective bonus, bool main_only) => Parts(bonus.TypeParam) is { Length: > 0 } tags &&
        AllOf(main_only, unit => GameManager.Instance.MasterParam.GetArtifactParam(unit.Job?.Param?.artifact) is { } weapon && tags.Contains(weapon.tag));

    public bool IsMissionClearPartyMemberJobConditions(QuestBonusObjective bonus, bool main_only) =>
        Parts(bonus.TypeParam) is { Length: > 0 } jobs && AllOf(main_only, unit => unit.Job is { } job && jobs.Contains(job.JobID));

    public bool IsMissionClearOnlyHeroConditions(bool main_only) => AllOf(main_only, static unit => unit.UnitParam.IsHero);

    public bool IsMissionClearUnitBirthplaceConditions(QuestBonusObjective bonus, bool main_only) =>
        AllOf(main_only, unit => unit.UnitParam.birth == bonus.TypeParam);

    /// <summary>
    /// A parameter that is no number counts as 0, so "abc" asks for the sex whose enum value is 0.
    /// </summary>
    public bool IsMissionClearUnitSexConditions(QuestBonusObjective bonus, bool main_only) =>
        AllOf(main_only, unit => (int)unit.UnitParam.sex == (int.TryParse(bonus.TypeParam, CultureInfo.InvariantCulture, out int sex) ? sex : 0));

    /// <summary>
    /// The DefeatOne types share the check of their plain twins, so only the party is judged for
    /// them here. A type without an arm gives false.
    /// </summary>
    private bool SuitsParty(QuestBonusObjective bonus) => bonus.Type switch
    {
        EMissionType.LimitedUnitElement or EMissionType.DefeatOne_LimitedUnitElement => HasOnlyElements(bonus.TypeParam),
        EMissionType.LimitedUnitID or EMissionType.DefeatOne_LimitedUnitID => PartyMembers().Any(unit => unit.UnitParam.iname == bonus.TypeParam),
        EMissionType.LimitedUnitID_MainOnly or EMissionType.DefeatOne_LimitedUnitID_MainOnly =>
            PartyMembers().Any(unit => unit.UnitParam.iname == bonus.TypeParam && IsMainMember(unit)),
        EMissionType.OnlyTargetUnits or EMissionType.DefeatOne_OnlyTargetUnits => IsMissionClearOnlyTargetUnitsConditions(bonus, false),
        EMissionType.OnlyTargetUnits_MainOnly or EMissionType.DefeatOne_OnlyTargetUnits_MainOnly => IsMissionClearOnlyTargetUnitsConditions(bonus, true),
        EMissionType.OnlyTargetArtifactType => IsMissionClearArtifactTypeConditions(bonus, false),
        EMissionType.OnlyTargetArtifactType_MainOnly => IsMissionClearArtifactTypeConditions(bonus, true),
        EMissionType.OnlyTargetJobs => IsMissionClearPartyMemberJobConditions(bonus, false),
        EMissionType.OnlyTargetJobs_MainOnly => IsMissionClearPartyMemberJobConditions(bonus, true),
        EMissionType.OnlyTargetUnitBirthplace or EMissionType.DefeatOne_OnlyTargetUnitBirthplace => IsMissionClearUnitBirthplaceConditions(bonus, false),
        EMissionType.OnlyTargetUnitBirthplace_MainOnly or EMissionType.DefeatOne_OnlyTargetUnitBirthplace_MainOnly =>
            IsMissionClearUnitBirthplaceConditions(bonus, true),
        EMissionType.OnlyTargetSex or EMissionType.DefeatOne_OnlyTargetSex => IsMissionClearUnitSexConditions(bonus, false),
        EMissionType.OnlyTargetSex_MainOnly or EMissionType.DefeatOne_OnlyTargetSex_MainOnly => IsMissionClearUnitSexConditions(bonus, true),
        EMissionType.OnlyHeroUnit => IsMissionClearOnlyHeroConditions(false),
        EMissionType.OnlyHeroUnit_MainOnly => IsMissionClearOnlyHeroConditions(true),
        _ => false,
    };

    /// <summary>
    /// The friend's unit is no main member, even if it stands among the starting members.
    /// </summary>
    private bool IsMainMember(Unit unit) => unit != Friend && mStartingMembers.Contains(unit);

    /// <summary>
    /// With mainOnly, a member outside the main ones is not skipped but fails the whole check. An
    /// empty party passes, since All holds for no elements.
    /// </summary>
    private bool AllOf(bool mainOnly, Func<Unit, bool> suits) => PartyMembers().All(unit => (!mainOnly || IsMainMember(unit)) && suits(unit));

    /// <summary>
    /// Takes names parted by commas, with spaces and case ignored. Null or empty text still splits
    /// into one empty name, which cannot be parsed, so the answer is false.
    /// </summary>
    private bool HasOnlyElements(string? names)
    {
        List<EElement> allowed = [];
        foreach (string name in (names ?? "").Split(','))
        {
            // One unknown name spoils the whole list, even if the party would suit the others.
            if (!Enum.TryParse<EElement>(name.Trim(), true, out var element)) return false;
            allowed.Add(element);
        }
        return mPlayer.TrueForAll(unit => !unit.IsPartyMember || allowed.Contains(unit.Element));
    }
}
