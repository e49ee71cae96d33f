namespace VIDA;

// Units, parties, and how units grow.
public partial class PlayerData
{
    private const GameManager.BadgeTypes GrowthBadges = GameManager.BadgeTypes.Unit | GameManager.BadgeTypes.UnitUnlock |
        GameManager.BadgeTypes.DailyMission | GameManager.BadgeTypes.ItemEquipment;

    public UnitData? FindUnitDataByUnitID(string? iname) => mUnits?.Find(unit => unit.UnitParam.iname == iname);

    /// <summary>What those wear who go along in the story.</summary>
    public IEnumerable<ArtifactData> ArtifactsInStory => StoryParty.SelectMany(static unit => unit.CurrentJob?.ArtifactDatas ?? []).OfType<ArtifactData>();

    /// <summary>Whether the unit belongs to the crew. A guest doesn't, and can still join it.</summary>
    public bool Owns(string? iname) => mUnits?.Exists(unit => unit.UnitID == iname && !unit.IsRental) == true;

    /// <summary>Whether somebody who isn't in the crew could join it at once.</summary>
    public bool CanGainUnit => Array.Exists(Master.GetAllUnits(), static unit => unit.CheckEnableUnlock());

    public UnitData? FindUnitDataByUniqueParam(UnitParam unitparam) => mUnits?.Find(unit => unit.UnitParam == unitparam);

    public UnitData? FindUnitDataByUniqueID(long iid) => mUniqueID2UnitData.GetValueOrDefault(iid);

    public UnitData? GetUnitData(long unitUniqueId) => FindUnitDataByUniqueID(unitUniqueId);

    /// <summary>The unit with the equipment that it wears in this party, if the party keeps its own.</summary>
    public UnitData? FindUnitDataCheckUnitOverWrite(
        PlayerPartyTypes party_type, string? iname = null, long unique_id = 0, UnitParam? unit_param = null)
    {
        var unit = !string.IsNullOrEmpty(iname) ? FindUnitDataByUnitID(iname)
            : unique_id >= 1 ? FindUnitDataByUniqueID(unique_id)
            : unit_param != null ? FindUnitDataByUniqueParam(unit_param)
            : null;
        if (unit == null || !UnitOverWriteUtility.IsNeedOverWrite(party_type)) return unit;
        if (party_type != PlayerPartyTypes.GvG) return UnitOverWriteUtility.Apply(unit, party_type, true);
        return UnitOverWriteUtility.Apply(unit, UnitOverWriteUtility.IsTempOverWrite(GlobalVars.OverWritePartyType)
            ? eOverWritePartyType.GvGTemp
            : eOverWritePartyType.GvGPreset, true);
    }

    public PartyData FindPartyOfType(PlayerPartyTypes type) => mPartys[(int)type];

    public int GetAllUnitsTotalStrength() => mUnits?.Sum(unit => unit.CalcTotalParameter()) ?? 0;

    public bool CheckEnableEquipUnit(ItemParam? item) =>
        item is { type: EItemType.Equip } && mUnits != null && mUnits.Exists(unit => unit.CheckEnableEquipment(item));

    public void SetParty(int index, PartyData party)
    {
        if (0 <= index && index < mPartys.Count) mPartys[index].SetParty(party);
    }

    public void SetPartyCurrentIndex(int index)
    {
        for (int i = 0; i < mPartys.Count; i++) mPartys[i].Selected = i == index;
    }

    public int GetPartyCurrentIndex() => Math.Max(mPartys.FindIndex(party => party.Selected), 0);

    public PartyData GetPartyCurrent() => mPartys[GetPartyCurrentIndex()];

    public void SetDefenseParty(int index)
    {
        for (int i = 0; i < mPartys.Count; i++) mPartys[i].IsDefense = i == index;
    }

    public int GetDefensePartyIndex() => Math.Max(mPartys.FindIndex(1, party => party.IsDefense), 0);

    /// <summary>Gives every party without a leader the first unit that isn't in it yet.</summary>
    public void AutoSetLeaderUnit()
    {
        foreach (var party in mPartys)
        {
            if (party.GetUnitUniqueID(0) != 0) continue;
            if (mUnits?.Find(unit => !party.IsPartyUnit(unit.UniqueID)) is { } leader) party.SetUnitUniqueID(0, leader.UniqueID);
        }
    }

    public List<UnitData> GetSortedUnits(string? menuID, bool includeHero = true)
    {
        if (!PlayerPrefsUtility.HasKey(menuID)) return GetSortedUnits(GameUtility.UnitSortModes.Time, false, includeHero);
        Enum.TryParse(PlayerPrefsUtility.GetString(menuID), ignoreCase: true, out GameUtility.UnitSortModes mode);
        return GetSortedUnits(mode, PlayerPrefsUtility.GetInt(menuID + "#") != 0, includeHero);
    }

    public List<UnitData> GetSortedUnits(GameUtility.UnitSortModes sortMode, bool ascending = false, bool includeHero = true)
    {
        var units = (mUnits ?? []).FindAll(unit => includeHero || !unit.UnitParam.IsHero);
        if (sortMode != GameUtility.UnitSortModes.Time) GameUtility.SortUnits(units, sortMode, false, out _, true);
        if (ascending == (sortMode != GameUtility.UnitSortModes.Time)) units.Reverse();
        return units;
    }

    /// <summary>Makes a unit here, without the server: it gets the smallest free number below 1000.</summary>
    public void GainUnit(string unitID)
    {
        var param = Master.GetUnitParam(unitID);
        int iid = Enumerable.Range(1, 999).First(id => !mUniqueID2UnitData.ContainsKey(id));
        var json = new Json_Unit { iid = iid, iname = param.iname, lv = 1, select = new Json_UnitSelectable() };
        if (param.jobsets != null) json.jobs = [.. JobsOf(param.jobsets).Select((job, i) => new Json_Job { iid = i + 1, iname = job })];
        var unit = new UnitData();
        unit.Deserialize(json);
        unit.JobRankUp(0);
        GainUnit(unit);
    }

    public void GainUnit(UnitData unit)
    {
        (mUnits ??= []).Add(unit);
        mUniqueID2UnitData[unit.UniqueID] = unit;
    }

    public void ClearUnits()
    {
        mUnits?.Clear();
        mUniqueID2UnitData.Clear();
    }

    public void ClearTotalCombatPowerRequestFlag() => combatPowerData.ClearChangeFlag();

    public UnitData? GetRentalUnit() => mUnits?.Find(unit => unit.IsRental);

    public bool RemoveRentalUnit(string iname)
    {
        if (mUnits?.Find(unit => unit.IsRental && unit.UnitID == iname) is not { } rental)
        {
            DebugUtility.LogError("RemoveRentalUnit/該当ユニットがいない？ iname=" + iname);
            return false;
        }
        foreach (var party in mPartys)
            for (int i = 0; i < party.MAX_UNIT; i++)
                if (party.GetUnitUniqueID(i) == rental.UniqueID) party.SetUnitUniqueID(i, 0);
        AutoSetLeaderUnit();
        if (mUnits.Remove(rental) && mUniqueID2UnitData.Remove(rental.UniqueID)) return true;
        DebugUtility.LogError("RemoveRentalUnit/抹消エラー？ iname=" + iname);
        return false;
    }

    public bool SetUnitEquipment(UnitData unit, int slotIndex)
    {
        if (unit.CurrentJob is not { } job || !job.CheckEnableEquipSlot(slotIndex))
        {
            DebugUtility.LogError("指定スロットに装備を装着する事はできません。");
            return false;
        }
        if (FindItemDataByItemID(unit.GetRankupEquipData(unit.JobIndex, slotIndex)?.ItemID) is not { Num: > 0 })
        {
            DebugUtility.LogError("装備アイテムを所持していません。");
            return false;
        }
        job.Equip(slotIndex);
        unit.CalcStatus();
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.Unit | GameManager.BadgeTypes.ItemEquipment);
        return true;
    }

    public bool RarityUpUnit(UnitData unit)
    {
        if (!unit.CheckUnitRarityUp() || unit.GetRarityUpRecipe() is not { } recipe || mGold < recipe.cost) return false;
        return unit.UnitRarityUp() && Grown();
    }

    public bool AwakingUnit(UnitData unit)
    {
        if (!unit.CheckUnitAwaking()) return false;
        int pieces = unit.GetAwakeNeedPieces();
        if (!unit.UnitAwaking()) return false;
        ConsumeAwakePieces(unit, pieces);
        return Grown();
    }

    /// <summary>First the unit's own shards, then those of its element, then those for all.</summary>
    public void ConsumeAwakePieces(UnitData unit, int num)
    {
        foreach (var pieces in new[] { FindItemDataByItemID(unit.UnitParam.piece), unit.GetElementPieceData(), unit.GetCommonPieceData() })
        {
            if (num <= 0) return;
            if (pieces is not { Num: > 0 }) continue;
            int used = Math.Min(pieces.Num, num);
            pieces.Used(used);
            num -= used;
        }
        if (num > 0) DebugUtility.LogError("減算できていない欠片個数: " + num);
    }

    public List<ItemData>? GetJobRankUpReturnItemData(UnitData self, int jobNo, bool ignoreEquiped = false) =>
        self.GetJobRankUpReturnItemData(jobNo, ignoreEquiped);

    public bool JobRankUpUnit(UnitData unit, int jobIndex)
    {
        if (!unit.CheckJobRankUpAllEquip(jobIndex, true)) return false;
        unit.JobRankUp(jobIndex);
        return Grown();
    }

    public bool ClassChangeUnit(UnitData unit, int index)
    {
        if (!unit.CheckJobClassChange(index)) return false;
        unit.JobClassChange(index);
        return Grown();
    }

    public bool CheckRankUpAbility(AbilityData ability) =>
        ability.Rank < ability.GetRankCap() && mAbilityRankUpCount.val != 0 && mGold >= Master.GetAbilityNextGold(ability.Rank);

    public bool RankUpAbility(AbilityData ability, bool updateBadges = true)
    {
        if (!CheckRankUpAbility(ability)) return false;
        GainGold(-ability.GetNextGold());
        ability.GainExp(1);
        mAbilityRankUpCount.BeginRecovery();
        mAbilityRankUpCount.val = Math.Max(mAbilityRankUpCount.val - 1, 0);
        if (updateBadges) Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
        return true;
    }

    /// <summary>Undoes ranks that the server has refused.</summary>
    /// <param name="ranks">The ability of each.</param>
    public void TakeBackRankUps(IEnumerable<AbilityData> ranks)
    {
        foreach (var ability in ranks)
        {
            ability.GainExp(-1);
            GainGold(ability.GetNextGold());
            mAbilityRankUpCount.val += 1;
        }
        Hub.NotifyAbilityRankUpCountChanged();
    }

    public bool UseExpPotion(UnitData unit, ItemData? item)
    {
        if (item is not { Param: { type: EItemType.ExpUpUnit } param, Num: > 0 }) return false;
        unit.GainExp(param.value);
        item.Used(1);
        return true;
    }

    private static bool Grown()
    {
        Hub.RequestUpdateBadges(GrowthBadges);
        return true;
    }

    /// <summary>First the jobs of all sets, then what each of them can change into.</summary>
    private static IEnumerable<string> JobsOf(string[] jobsets)
    {
        var sets = jobsets.Select(Master.GetJobSetParam).OfType<JobSetParam>().ToList();
        foreach (var set in sets) yield return set.job;
        foreach (var set in sets)
            for (var next = Master.GetJobSetParam(set.jobchange); next != null; next = Master.GetJobSetParam(next.jobchange))
                yield return next.job;
    }
}
