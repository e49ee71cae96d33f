namespace VIDA;

/// <summary>
/// Powers that throw damage back or take it in as healing: one for a kind of damage and one for each element at most. Skills can
/// ignore or break them; what broke them also keeps passive ones from coming back.
/// </summary>
public partial class Unit
{
    /// <summary>The element of a power that stands for a kind of damage.</summary>
    private static readonly int NoElement = Enum.GetValues<EElement>().Length;

    public void AddManipulateSkill(SkillData? skill)
    {
        if (skill is null || !skill.IsSkillManipulate()) return;
        CreateManipulateDamage(skill, true);
        for (int elem = 0; elem < NoElement; elem++) CreateManipulateElem(skill, elem, true);
    }

    public UnitManipulate? CreateManipulateDamage(SkillData? skill, bool isCreate)
    {
        if (skill?.GetSkillManipulate() is not { } param || param.DamageType == DamageTypes.None) return null;
        var entry = Take(mSkillManipulateList.Find(static own => own.damageType != DamageTypes.None), isCreate);
        Fill(entry, skill, param, param.DamageType, NoElement);
        return entry;
    }

    public UnitManipulate? CreateManipulateElem(SkillData? skill, int elem, bool isCreate)
    {
        if (skill?.GetSkillManipulate() is not { } param || !param.IsElemFlag((EElement)elem)) return null;
        var entry = Take(mSkillManipulateList.Find(own => own.element == elem), isCreate);
        Fill(entry, skill, param, DamageTypes.None, elem);
        return entry;
    }

    /// <summary>The power that deals with a hit, or none.</summary>
    public UnitManipulate? GetSkillManipulateActivate(SkillData? skill, int damage)
    {
        if (skill is null || damage < 1) return null;
        var type = skill.IsMagicalAttack() ? DamageTypes.MagDamage : skill.IsPhysicalAttack() ? DamageTypes.PhyDamage : DamageTypes.TotalDamage;
        return GetUnitManipulateFromType(type, (int)skill.ElementType, skill, true, true);
    }

    public UnitManipulate? GetUnitManipulateFromType(DamageTypes type, int element, SkillData? skill, bool is_reflect, bool is_absorpt)
    {
        if (IsDead || IsUnitCondition(EUnitCondition.Stone | EUnitCondition.Stop | EUnitCondition.Freeze)) return null;
        var pierce = skill?.GetSkillManipulatePierce();
        return (is_reflect ? Find(ManipulateTypes.Absorption) : null) ?? (is_absorpt ? Find(ManipulateTypes.Reflection) : null);

        UnitManipulate? Find(ManipulateTypes but) =>
            mSkillManipulateList.FindLast(own => Usable(own, but) && own.damageType != DamageTypes.None && (own.damageType == type || own.damageType == DamageTypes.TotalDamage)) ??
            mSkillManipulateList.FindLast(own => Usable(own, but) && own.damageType == DamageTypes.None && own.element == element);

        bool Usable(UnitManipulate own, ManipulateTypes but) => own.manipulate != but && own.type != ProtectTypes.None && own.value > 0 &&
            !(pierce is { IsPierce: true } && (own.damageType != DamageTypes.None ? MatchesDamage(pierce, own) : MatchesElement(pierce, own)));
    }

    public void CalcManipulateDamage(UnitManipulate? entry, int damage)
    {
        if (entry is null) return;
        if (entry.type == ProtectTypes.Hp) entry.value = Math.Max(entry.value - damage, 0);
        else if (entry.type == ProtectTypes.UseCount) entry.value--;
        if (entry.value < 1) mSkillManipulateList.Remove(entry);
    }

    /// <summary>Lets a skill break what it can; true when something broke.</summary>
    public bool ManipulateBreakList(SkillData? skill)
    {
        if (skill?.GetSkillManipulatePierce() is not { IsBreak: true } pierce) return false;
        bool broken = false;
        for (int i = mSkillManipulateList.Count - 1; i >= 0; i--) broken |= ManipulateBreak(mSkillManipulateList[i], pierce, false);
        if (broken && !mSkillManipulatePierceSaveList.Contains(pierce))
        {
            mSkillManipulatePierceSaveList.Add(pierce);
            CreateManipullatePassiveSkill();
        }
        return broken;
    }

    public bool ManipulateBreak(UnitManipulate? entry, SkillManipulatePierceParam? pierce, bool isPassive)
    {
        if (entry is null || pierce is null) return false;
        bool damage = MatchesDamage(pierce, entry), element = MatchesElement(pierce, entry);
        if (damage) entry.damageType = DamageTypes.None;
        if (element) entry.element = NoElement;
        if (!IsManipulateBreak(entry)) return false;
        return isPassive ? IsManipulatePassive(entry) : mSkillManipulateList.Remove(entry);
    }

    public void ManipulatePassiveBreak(UnitManipulate entry)
    {
        for (int i = mSkillManipulatePierceSaveList.Count - 1; i >= 0; i--) ManipulateBreak(entry, mSkillManipulatePierceSaveList[i], true);
    }

    public void CreateManipullatePassiveSkill()
    {
        if (IsDead) return;
        foreach (var skill in BattleSkills)
        {
            if (!skill.IsPassiveSkill() || !skill.IsSkillManipulate()) continue;
            if (!mSkillManipulateList.Exists(static own => own.damageType != DamageTypes.None)) AddPassive(CreateManipulateDamage(skill, false));
            for (int elem = 0; elem < NoElement; elem++)
                if (!mSkillManipulateList.Exists(own => own.element == elem)) AddPassive(CreateManipulateElem(skill, elem, false));
        }
    }

    public static bool IsManipulateBreak(UnitManipulate? entry) => entry is { damageType: DamageTypes.None } && entry.element == NoElement;

    public bool IsManipulatePassive(UnitManipulate entry) => mSkillManipulateList.Exists(own => own.passive == entry.passive && IsEqual(own, entry));

    public bool IsManipulateEqual(List<UnitManipulate>? list) =>
        list is not null && list.Count == mSkillManipulateList.Count && !list.Where((other, i) => !IsEqual(other, mSkillManipulateList[i])).Any();

    public List<UnitManipulate> CopyToManipulate()
    {
        return [.. mSkillManipulateList.Select(Copy)];

        static UnitManipulate Copy(UnitManipulate own) => new()
        {
            value = own.value,
            manipulate = own.manipulate,
            damageType = own.damageType,
            type = own.type,
            ratio = own.ratio,
            eternal = own.eternal,
            skillIname = own.skillIname,
            effect = own.effect,
            element = own.element,
        };
    }

    public void ClearSkillManipulate()
    {
        mSkillManipulateList.Clear();
        mSkillManipulatePierceSaveList.Clear();
    }

    private void AddPassive(UnitManipulate? entry)
    {
        if (entry is null) return;
        entry.passive = true;
        ManipulatePassiveBreak(entry);
        if (!IsManipulateBreak(entry) && !IsManipulatePassive(entry)) mSkillManipulateList.Add(entry);
    }

    private UnitManipulate Take(UnitManipulate? held, bool isCreate)
    {
        if (held is not null) return held;
        var entry = new UnitManipulate();
        if (isCreate) mSkillManipulateList.Add(entry);
        return entry;
    }

    private static void Fill(UnitManipulate entry, SkillData skill, SkillManipulateParam param, DamageTypes damageType, int element)
    {
        entry.skillIname = param.Iname;
        entry.type = param.Type;
        entry.value = skill.SkillManipulateValue;
        entry.ratio = param.Ratio;
        (entry.manipulate, entry.damageType, entry.element) = (param.Manipulate, damageType, element);
        (entry.eternal, entry.effect) = (param.IsEternal, param.Effect);
    }

    private static bool MatchesKind(SkillManipulatePierceParam pierce, UnitManipulate entry) =>
        pierce.Manipulate is ManipulateTypes.None or ManipulateTypes.RefAbs || pierce.Manipulate == entry.manipulate;

    private static bool MatchesDamage(SkillManipulatePierceParam pierce, UnitManipulate entry) =>
        MatchesKind(pierce, entry) && (pierce.DamageType == entry.damageType || pierce.DamageType == DamageTypes.TotalDamage);

    private static bool MatchesElement(SkillManipulatePierceParam pierce, UnitManipulate entry) =>
        MatchesKind(pierce, entry) && entry.element != NoElement && pierce.IsElemFlag((EElement)entry.element);

    private static bool IsEqual(UnitManipulate a, UnitManipulate b) =>
        (a.damageType, a.effect, a.element, a.eternal, a.manipulate, a.ratio, a.skillIname) ==
        (b.damageType, b.effect, b.element, b.eternal, b.manipulate, b.ratio, b.skillIname) && (a.type, a.value) == (b.type, b.value);
}
