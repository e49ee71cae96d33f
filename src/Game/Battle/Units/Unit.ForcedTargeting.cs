namespace VIDA;

/// <summary>
/// Taunts: a unit makes others aim at it. Each side notes the other, the newest first; a unit obeys the first. And damage to the
/// maximum of HP or gems, noted so that it holds whenever the maximum is worked out anew.
/// </summary>
public partial class Unit
{
    private const int EndlessTurns = 99;

    public UnitForcedTargeting? GetFtgtTarget(Unit? unit) => unit is null ? null : mFtgtTargetList.Find(entry => entry.mUnit == unit);
    public UnitForcedTargeting? GetFtgtFrom(Unit? unit) => unit is null ? null : mFtgtFromList.Find(entry => entry.mUnit == unit);

    public bool RemoveFtgtTarget(UnitForcedTargeting? entry) => entry is not null && mFtgtTargetList.Remove(entry);
    public bool RemoveFtgtTarget(Unit? unit) => RemoveFtgtTarget(GetFtgtTarget(unit));
    public bool RemoveFtgtFrom(UnitForcedTargeting? entry) => entry is not null && mFtgtFromList.Remove(entry);
    public bool RemoveFtgtFrom(Unit? unit) => RemoveFtgtFrom(GetFtgtFrom(unit));

    public bool InsertFtgtTarget(Unit? target, int turn) => Insert(mFtgtTargetList, target, turn);
    public bool InsertFtgtFrom(Unit? from, int turn) => Insert(mFtgtFromList, from, turn);

    /// <summary>This unit is taunting somebody now.</summary>
    public bool IsFtgtTargetValid() => mFtgtTargetList.Exists(entry => entry.mUnit.FtgtFromActiveUnit == this);

    public bool IsFtgtFromValid() => FtgtFromActiveUnit is not null;

    public void UpdateForcedTargetingTurn()
    {
        for (int i = mFtgtFromList.Count - 1; i >= 0; i--)
        {
            var entry = mFtgtFromList[i];
            if (entry.mTurn is < 1 or >= EndlessTurns) continue;
            entry.mTurn--;
            if (entry.mUnit.GetFtgtTarget(this) is { } mirror) mirror.mTurn--;
            if (entry.mTurn >= 1) continue;
            mFtgtFromList.RemoveAt(i);
            entry.mUnit.RemoveFtgtTarget(this);
        }
    }

    public void CancelForcedTargeting()
    {
        foreach (var entry in mFtgtTargetList) entry.mUnit.RemoveFtgtFrom(this);
        mFtgtTargetList.Clear();
        foreach (var entry in mFtgtFromList) entry.mUnit.RemoveFtgtTarget(this);
        mFtgtFromList.Clear();
    }

    public void ClearMhmDamage() => mMhmDamageLists.Clear();

    public void AddMhmDamage(eTypeMhmDamage type, int damage) => mMhmDamageLists.Add(new UnitMhmDamage(type, damage));

    /// <summary>Applies all noted losses again. The maximum stays at least 1, so this never kills.</summary>
    public void ReflectMhmDamage()
    {
        foreach (var loss in mMhmDamageLists) ReflectMhmDamage(loss.mType, loss.mDamage, is_allow_to_dead: false);
    }

    public void ReflectMhmDamage(eTypeMhmDamage type, int damage, bool is_allow_to_dead)
    {
        var (maximum, current) = (mMaximumStatus.param, mCurrentStatus.param);
        if (type == eTypeMhmDamage.MP)
        {
            maximum.mp = (short)Math.Max(maximum.mp - damage, 0);
            current.mp = Math.Min(current.mp, maximum.mp);
        }
        else if (IsUseBossLongHP)
        {
            long left = Lose(mBossLongMaxHP);
            mBossLongMaxHP = Math.Max(left, 1);
            mBossLongCurHP = is_allow_to_dead && left < 1 ? 0 : Math.Min(mBossLongCurHP, mBossLongMaxHP);
            InternalReflectBossCurrentHP();
        }
        else if (type == eTypeMhmDamage.HP)
        {
            long left = Lose(maximum.hp);
            maximum.hp = (int)Math.Max(left, 1);
            current.hp = is_allow_to_dead && left < 1 ? 0 : Math.Min(current.hp, maximum.hp);
        }

        long Lose(long of)
        {
            if (is_allow_to_dead && of < damage) mOverKillDamage = (int)(damage - of);
            return Math.Max(of - damage, 0);
        }
    }

    /// <summary>Shows a boss's HP in the ordinary status, as far as they fit.</summary>
    public void InternalReflectBossCurrentHP()
    {
        mCurrentStatus.param.hp = (int)Math.Min(mBossLongCurHP, BOSS_PROVISIONAL_HP);
        mMaximumStatus.param.hp = (int)Math.Min(mBossLongMaxHP, BOSS_PROVISIONAL_HP);
    }

    private static bool Insert(List<UnitForcedTargeting> list, Unit? unit, int turn)
    {
        if (unit is null || turn < 0) return false;
        list.RemoveAll(entry => entry.mUnit == unit);
        list.Insert(0, new UnitForcedTargeting(unit, turn));
        return true;
    }
}
