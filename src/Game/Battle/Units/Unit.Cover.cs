namespace VIDA;

/// <summary>
/// Cover: a protector takes hits for others. Both sides note it; what skills gave comes first, what is passive after it, each in
/// the order in which it came.
/// </summary>
public partial class Unit
{
    public void AddProtect(Unit target, SkillData? skill)
    {
        if (target == this || GetProtectType(skill) == ProtectTypes.None) return;
        var entry = new UnitProtect
        {
            target = target,
            type = skill!.ProtectType,
            value = skill.ProtectValue,
            damageType = skill.ProtectDamageType,
            range = skill.ProtectRange,
            height = skill.ProtectHeight,
            skillIname = skill.SkillID!,
            passive = skill.Timing is ESkillTiming.Passive or ESkillTiming.Auto,
            eternal = skill.ProtectSkill?.IsProtectEternal(skill.ProtectValue) ?? false,
        };
        Enter(mProtects, GetSameProtect(entry), entry);
        target.AddGuard(this, entry);
    }

    public void AddGuard(Unit protector, UnitProtect protect)
    {
        var mirror = CopyUnitProtect(protector, protect)!;
        Enter(mGuards, GetSameGuard(mirror), mirror);
    }

    /// <summary>Lets a forecast work on copies: passive cover is only noted once somebody aims. The answer puts the real ones back.</summary>
    internal Action LendCover()
    {
        var kept = (mProtects, mGuards, mProtectDamageCount);
        (mProtects, mGuards) = (mProtects.ConvertAll(Copy), mGuards.ConvertAll(Copy));
        return () => (mProtects, mGuards, mProtectDamageCount) = kept;

        static UnitProtect Copy(UnitProtect entry) => CopyUnitProtect(entry.target, entry)!;
    }

    public UnitProtect? GetSameProtect(UnitProtect entry) => mProtects.Find(other => IsSameCover(other, entry));
    public UnitProtect? GetSameGuard(UnitProtect entry) => mGuards.Find(other => IsSameCover(other, entry));

    public static UnitProtect? CopyUnitProtect(Unit? target, UnitProtect? entry) => target is null || entry is null ? null : new UnitProtect
    {
        target = target,
        value = entry.value,
        damageType = entry.damageType,
        type = entry.type,
        range = entry.range,
        height = entry.height,
        eternal = entry.eternal,
        passive = entry.passive,
        skillIname = entry.skillIname,
    };

    public static ProtectTypes GetProtectType(SkillData? skill) => skill is { ProtectValue: > 0 } ? skill.ProtectType : ProtectTypes.None;

    public void UpdateProtectTurn()
    {
        foreach (var entry in mProtects.ToArray())
        {
            if (entry.target.IsProtectTargetRelease(this)) CancelProtect(entry);
            else if (entry.type == ProtectTypes.Turn)
            {
                if (!entry.eternal) entry.value = Math.Max(entry.value - 1, 0);
                if (entry.value < 1) CancelProtect(entry);
            }
        }
    }

    /// <summary>Charges the newest fitting cover with the damage taken for another unit.</summary>
    public void CalcProtectDamage(DamageTypes damageType, int damage, Unit? guard)
    {
        if (guard is null) return;
        var entry = mProtects.FindLast(entry => entry.target == guard && entry.value > 0 && entry.damageType == damageType &&
            entry.type is ProtectTypes.UseCount or ProtectTypes.Hp);
        if (entry is null) return;
        entry.value = entry.type == ProtectTypes.Hp ? Math.Max(entry.value - damage, 0) : entry.value - 1;
    }

    /// <summary>Ends one cover on both sides; without an entry all in which the unit takes part.</summary>
    public void CancelProtect(UnitProtect? entry)
    {
        if (entry is not null)
        {
            entry.target.CancelGuard(this, entry);
            mProtects.Remove(entry);
            return;
        }
        foreach (var protect in mProtects) protect.target.CancelGuard(this, protect);
        mProtects.Clear();
        foreach (var guard in mGuards.ToArray())
        {
            var protector = guard.target;
            if (protector.mProtects.Find(own => own.target == this && own.skillIname == guard.skillIname) is { } own) protector.CancelProtect(own);
        }
        mGuards.Clear();
    }

    public void CancelGuard(Unit protector, UnitProtect entry)
    {
        int index = mGuards.FindIndex(guard => guard.target == protector && guard.skillIname == entry.skillIname);
        if (index >= 0) mGuards.RemoveAt(index);
    }

    public void ProtectChangeTarget(Unit newTarget, Unit oldTarget) => ChangeTarget(mProtects, newTarget, oldTarget);
    public void GuardChangeTarget(Unit newTarget, Unit oldTarget) => ChangeTarget(mGuards, newTarget, oldTarget);

    /// <summary>Takes over all cover of the unit that turned into this one.</summary>
    public void ProtectDtuCopyTo(List<Unit> units, Unit from_unit)
    {
        (mProtects, mGuards) = ([.. from_unit.mProtects], [.. from_unit.mGuards]);
        foreach (var unit in units)
        {
            unit.ProtectChangeTarget(this, from_unit);
            unit.GuardChangeTarget(this, from_unit);
        }
    }

    public bool IsProtectCondition() => !IsJump && IsEntry && !IsSub && !IsUnitCondition(Helpless | EUnitCondition.Paralysed |
        EUnitCondition.Charm | EUnitCondition.DisableSkill | EUnitCondition.Berserk | EUnitCondition.Rage | EUnitCondition.GoodSleep);

    public bool IsProtectTargetCondition(Unit protector) => !IsProtectTargetRelease(protector) && !IsJump;

    public bool IsProtectTargetRelease(Unit protector) =>
        mSide != protector.mSide || IsDead || IsUnitFlag(EUnitFlag.UnitChanged) || !CheckExistMap();

    private static bool IsSameCover(UnitProtect a, UnitProtect b) => a.target == b.target && a.skillIname == b.skillIname;

    private static void Enter(List<UnitProtect> list, UnitProtect? same, UnitProtect entry)
    {
        if (same is not null)
        {
            same.value = entry.value;
            return;
        }
        int passive = entry.passive ? -1 : list.FindIndex(static other => other.passive);
        list.Insert(passive < 0 ? list.Count : passive, entry);
    }

    private static void ChangeTarget(List<UnitProtect> list, Unit newTarget, Unit oldTarget)
    {
        foreach (var entry in list)
            if (entry.target == oldTarget) entry.target = newTarget;
    }
}
