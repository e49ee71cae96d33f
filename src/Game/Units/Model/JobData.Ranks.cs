namespace VIDA;

// Ranking the job up.
public partial class JobData
{
    /// <summary>Enters the next rank: its equipment is still to be found, and its abilities are learned. The caller checks the cap.</summary>
    public void JobRankUp()
    {
        mRank++;
        for (var slot = 0; slot < mEquips.Length; slot++) mEquips[slot].Setup(GetRankupItemID(mRank, slot));
        if (mRank == 1 && Learn(mJobParam.fixed_ability) is { } fixedAbility) SetAbilitySlot(0, fixedAbility);
        foreach (var iname in GetLearningAbilitys(mRank) ?? []) Learn(iname);
    }

    public int FindEquipSlotByItemID(string iname) => Array.IndexOf(GetRankupItems(mRank) ?? [], iname);

    public bool CheckEnableEquipSlot(int slot) => (uint)slot < (uint)mEquips.Length
        && !mEquips[slot].IsEquiped()
        && (mOwner == null || mOwner.Lv >= GetEnableEquipUnitLevel(slot));

    public int GetEnableEquipUnitLevel(int slot) => mEquips[slot].ItemParam?.equipLv ?? 0;

    /// <summary>Prepares the slot for the item. That it is worn comes with the server's next record of the unit.</summary>
    public bool Equip(int slot)
    {
        if (!CheckEnableEquipSlot(slot)) return false;
        mEquips[slot].Setup(GetRankupItemID(mRank, slot));
        return true;
    }

    /// <param name="canCreate">Counts what the player could make now as worn.</param>
    public bool CheckJobRankUp(UnitData self, bool canCreate = false, bool useCommon = true)
    {
        if (mJobParam == null || mRank >= GetJobRankCap(self)) return false;
        if (!canCreate) return mEquips.All(equip => equip.IsEquiped());
        var needs = new NeedEquipItemList();
        return GameManager.Instance.Player.CheckEnableCreateEquipItemAll(self, mEquips, useCommon ? needs : null)
            || needs.IsEnoughCommon();
    }

    /// <summary>For each slot, whether its item can be worn or made now.</summary>
    public bool[] CheckJobEquip(UnitData self)
    {
        var enabled = new bool[mEquips.Length];
        if (mJobParam != null) GameManager.Instance.Player.GetEnableCreateEquipItemAll(self, mEquips, enabled, out _, out _, null);
        return enabled;
    }

    private AbilityData? Learn(string? iname)
    {
        if (string.IsNullOrEmpty(iname) || mLearnAbilitys.Exists(ability => ability.AbilityID == iname)) return null;
        try
        {
            var ability = new AbilityData();
            ability.Setup(mOwner, 1 + HighestAbilityId(), iname, 0);
            mLearnAbilitys.Add(ability);
            return ability;
        }
        catch (Exception e)
        {
            // A broken ability must not take the rank away.
            DebugUtility.LogException(e);
            return null;
        }
    }

    private long HighestAbilityId()
    {
        long highest = 0; // that of a map effect is negative
        foreach (var ability in (mOwner?.GetAllLearnedAbilities() ?? []).Concat(mLearnAbilitys)) highest = Math.Max(highest, ability.UniqueID);
        return highest;
    }
}
