using System.Collections;

namespace VIDA;

// The window forms a party by itself, from whoever is best at what the player asks for.
public partial class PartyWindow2
{
    private static readonly Comparison<UnitData>[] Comparisons =
    [
        CompareTo_Total, CompareTo_HP, CompareTo_Attack, CompareTo_Defense, CompareTo_Magic, CompareTo_Mind, CompareTo_Speed, CompareTo_AttackTypeSlash,
        CompareTo_AttackTypeStab, CompareTo_AttackTypeBlow, CompareTo_AttackTypeShot, CompareTo_AttackTypeMagic, CompareTo_AttackTypeNone,
    ];

    /// <summary>Below it, somebody who heals wins more battles than one more who strikes; later it is the other way round (docs/balance.md).</summary>
    private const int HealersLevel = 10;

    private SentHome? mSentHome;

    // What "Fill" was asked for, and whom it has brought.
    private GlobalVars.RecommendTeamSetting mWanted = null!;
    private long[]? mFilled;

    private static readonly EElement[] ElementOrder = [EElement.Fire, EElement.Water, EElement.Wind, EElement.Thunder, EElement.Shine, EElement.Dark];

    public static int CompareTo_Total(UnitData a, UnitData b) => b.CalcTotalParameter() - a.CalcTotalParameter();
    public static int CompareTo_HP(UnitData a, UnitData b) => b.Status.param.hp - a.Status.param.hp;
    public static int CompareTo_Attack(UnitData a, UnitData b) => b.Status.param.atk - a.Status.param.atk;
    public static int CompareTo_Defense(UnitData a, UnitData b) => b.Status.param.def - a.Status.param.def;
    public static int CompareTo_Magic(UnitData a, UnitData b) => b.Status.param.mag - a.Status.param.mag;
    public static int CompareTo_Mind(UnitData a, UnitData b) => b.Status.param.mnd - a.Status.param.mnd;
    public static int CompareTo_Speed(UnitData a, UnitData b) => b.Status.param.spd - a.Status.param.spd;
    public static int CompareTo_AttackTypeSlash(UnitData a, UnitData b) => CompareTo_AttackType(a, b, AttackDetailTypes.Slash);
    public static int CompareTo_AttackTypeStab(UnitData a, UnitData b) => CompareTo_AttackType(a, b, AttackDetailTypes.Stab);
    public static int CompareTo_AttackTypeBlow(UnitData a, UnitData b) => CompareTo_AttackType(a, b, AttackDetailTypes.Blow);
    public static int CompareTo_AttackTypeShot(UnitData a, UnitData b) => CompareTo_AttackType(a, b, AttackDetailTypes.Shot);
    public static int CompareTo_AttackTypeMagic(UnitData a, UnitData b) => CompareTo_AttackType(a, b, AttackDetailTypes.Magic);
    public static int CompareTo_AttackTypeNone(UnitData a, UnitData b) => CompareTo_AttackType(a, b, AttackDetailTypes.None);

    public static int CompareTo_AttackType(UnitData a, UnitData b, AttackDetailTypes type)
    {
        return Has(b) - Has(a);

        int Has(UnitData unit) => unit.GetAttackSkill()?.AttackDetailType == type ? 1 : 0;
    }

    /// <summary>Sends everybody home but one. The same button brings them back, as long as nothing else has changed.</summary>
    public virtual void BreakupTeam()
    {
        if (CanComeBack)
        {
            foreach (var (i, id) in mSentHome!.Units.Index()) SetPartyUnit(i, Player.FindUnitDataByUniqueID(id), true);
            SetSupport(mSentHome.Friend);
            mSentHome = null;
        }
        else
        {
            var (before, friend) = (MemberIds, mCurrentSupport);
            BreakupTeamImpl(true);
            mSentHome = new(mCurrentTeamIndex, before, MemberIds, friend);
        }
        OnPartyMemberChange();
        SaveTeamPresets();
    }

    private long[] MemberIds => [.. CurrentParty!.Units.Select(static unit => unit?.UniqueID ?? 0)];

    private bool CanComeBack => mSentHome is { } sent && sent.Team == mCurrentTeamIndex && mCurrentSupport is null && sent.Left.SequenceEqual(MemberIds)
        && (sent.Friend is not null || !sent.Left.SequenceEqual(sent.Units));

    private void ShowWhatClearDoes() =>
        GameUtility.SetText(BreakupButton.OrNull()?.InChildren<Label>(inactive: true), LocalizedText.Get(CanComeBack ? "sys.PARTY_BRING_BACK" : "sys.PARTY_CLEAR"));

    /// <summary>Leaves the party as it is, and says so, if nobody of the crew may go.</summary>
    /// <returns>Whether it has formed one.</returns>
    protected bool OrganizeRecommendedParty(int recommendType, EElement element)
    {
        if (Recommended(recommendType, element) is not { } picked)
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.PARTYEDITOR_NOBODY"), null);
            return false;
        }
        var friend = mCurrentSupport;
        BreakupTeamImpl(false);
        if (friend is not null) SetSupport(friend); // who was asked along stays
        foreach (var (i, unit) in picked) SetPartyUnit(i, unit, false);
        OnPartyMemberChange();
        SaveTeamPresets();
        return true;
    }

    /// <summary>Who would come, and in which place; null if nobody may.</summary>
    private List<(int Place, UnitData Unit)>? Recommended(int recommendType, EElement element)
    {
        string[] bound = [.. ForcedUnits()];
        var blocked = bound.Select(Master.GetUnitSameGroup).OfType<UnitSameGroupParam>().ToHashSet();
        var candidates = (Player.Units ?? []).FindAll(unit => !bound.Contains(unit.UnitID) && (!unit.IsRental || mCurrentQuest is { EnableRentalUnit: true }));
        var first = Comparisons[PartyUtility.RecommendTypeToComparatorOrder((GlobalVars.RecommendType)recommendType)];
        Comparison<UnitData>[] chain = [first, .. Comparisons.Where(other => other != first), UnitData.CompareTo_Iname];
        var (picked, most) = (new List<UnitData>(), AvailableUnitCount);
        var suited = SeparateUnitByElement(candidates, mCurrentQuest?.units.GetList(), element, mCurrentPartyType != EditPartyTypes.Normal);
        if (bound.Length == 0 && suited.TrueForAll(static group => group.Count == 0)) return null;
        foreach (var group in suited)
        {
            group.Sort((a, b) => chain.Select(compare => compare(a, b)).FirstOrDefault(static order => order != 0));
            foreach (var unit in group)
            {
                if (picked.Count >= most) break;
                if (blocked.Any(other => other.IsInGroup(unit.UnitParam.iname))) continue;
                if (Master.GetUnitSameGroup(unit.UnitID) is { } own) blocked.Add(own);
                picked.Add(unit);
            }
        }
        int front = Math.Min(mSlotData.Take(CurrentParty!.PartyData.MAX_MAINMEMBER).Count(IsSettableSlot), picked.Count);
        if (first == Comparisons[0] && front > 1 && picked[front - 1].CalcLevel() < HealersLevel && !picked.Take(front).Any(static unit => unit.Heals) &&
            suited.SelectMany(static group => group).FirstOrDefault(unit => unit.Heals && (picked.Contains(unit) || !blocked.Any(other => other.IsInGroup(unit.UnitParam.iname)))) is { } healer)
        {
            picked.Remove(healer);
            picked.Insert(front - 1, healer);
        }
        var leader = Array.Find(CurrentParty.Units, static unit => unit is not null);
        int lead = picked.FindIndex(unit => unit.UniqueID == leader?.UniqueID);
        if (lead > 0 && lead < front) picked = [picked[lead], .. picked[..lead], .. picked[(lead + 1)..]];
        var places = Enumerable.Range(0, Math.Min(CurrentParty.PartyData.MAX_UNIT, mSlotData.Count)).Where(i => IsSettableSlot(mSlotData[i]));
        return [.. places.Zip(picked.Take(most))];
    }

    /// <summary>Whom "Fill" brings unless it is asked for something else.</summary>
    protected UnitData[] Strongest => [.. (Recommended((int)GlobalVars.RecommendType.Total, EElement.None) ?? []).Select(static entry => entry.Unit)];

    /// <summary>Marks "Fill" while that would bring more power than those who stand there now.</summary>
    private void ShowWhetherFillHelps()
    {
        if (!FillHelps) return;
        var now = MemberIds.Where((_, i) => i < mSlotData.Count && IsSettableSlot(mSlotData[i])).Select(Player.FindUnitDataByUniqueID);
        FillHelps!.SetActive(PartyUtility.CalcTotalCombatPower(Strongest) > PartyUtility.CalcTotalCombatPower(now));
    }

    /// <summary>So many may set out.</summary>
    protected virtual int AvailableUnitCount => CurrentParty!.PartyData.MAX_UNIT;

    /// <summary>Who may come, in one list or, for an element, in one for each with that element's first.</summary>
    protected List<List<UnitData>> SeparateUnitByElement(List<UnitData> units, string[]? kyouseiUnits, EElement element, bool isHeroAvailable)
    {
        var reserved = (kyouseiUnits ?? []).ToHashSet();
        if (mCurrentQuest?.type == QuestTypes.Ordeal || IsUnitPartyOnlyMode)
            reserved.UnionWith(mTeams.Where((_, i) => i != mCurrentTeamIndex).SelectMany(static team => team.Units).OfType<UnitData>().Select(static unit => unit.UnitParam.iname));
        var suited = units.FindAll(unit => !reserved.Remove(unit.UnitParam.iname) && (isHeroAvailable || !unit.UnitParam.IsHero) &&
            mCurrentQuest?.IsEntryQuestCondition(unit) != false && mCurrentQuest?.IsUnitAllowed(unit) != false);
        return element == EElement.None ? [suited] : [.. ElementOrder.OrderBy(other => other != element).Select(other => suited.FindAll(unit => unit.Element == other))];
    }

    private void BreakupTeamImpl(bool slotChange)
    {
        int kept = Math.Max(mSlotData.FindIndex(static slot => slot.Type != PartySlotType.Locked), 0);
        for (int i = 0; i < CurrentParty!.PartyData.MAX_UNIT; i++)
            if (i != kept) SetPartyUnitForce(i, null, slotChange);
        SetSupport(null);
    }

    /// <param name="Left">Who stayed.</param>
    private sealed record SentHome(int Team, long[] Units, long[] Left, SupportData? Friend);

    private IEnumerator TakeRecommendation()
    {
        var wish = GlobalVars.RecommendTeamSettingValue;
        GlobalVars.RecommendTeamSettingValue = null!; // it holds once: the next party is the strongest again
        if (wish is not null) SaveRecommendedTeamSetting(wish);
        mWanted = wish ?? new(GlobalVars.RecommendType.Total, EElement.None);
        OrganizeAsWanted();
        if (GameLoop.IsLate) yield return null; // the cards cost as much again
        if (!AutoEquipConceptCardToParty()) RefreshUnitSlots();
    }

    private void OrganizeAsWanted() => mFilled = OrganizeRecommendedParty((int)mWanted.recommendedType, mWanted.recommendedElement) ? MemberIds : null;
}
