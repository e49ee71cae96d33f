/*
 * Holds the player's units, bonds and Genesis CMS as public fields, and declares the lookups,
 * balances and item operations that the rest of the class calls by name. The purchase code tests
 * Coin before it takes anything, and the code that reads server records calls CalcLevel once the
 * new experience is stored. Units hands out the field behind it; the other properties and the
 * methods throw NotImplementedException when reached.
 */
namespace VIDA;

// Signatures that others build on; the operations follow.
public partial class PlayerData
{
    /// <summary>
    /// Null until a list is assigned, so FindPromising reads it as empty through "?? []".
    /// </summary>
    public List<UnitData>? mUnits;
    /// <summary>
    /// Starts as an empty list, unlike mUnits, so it can be walked before anything is put in.
    /// </summary>
    public List<BondData> mBondDatas = [];
    public GenesisCMS? mGenesisCMS;

    public int Gold => throw new NotImplementedException();
    public int Coin => throw new NotImplementedException();
    /// <summary>
    /// The very list, not a copy: whoever adds or removes here changes mUnits, and has to expect
    /// null.
    /// </summary>
    public List<UnitData>? Units => mUnits;
    public List<ArtifactData> Artifacts => throw new NotImplementedException();
    public DateTime NewGameAtDateTime => throw new NotImplementedException();

    public int CalcLevel() => throw new NotImplementedException();

    public bool IsBeginner() => throw new NotImplementedException();

    public DateTime GetBeginnerEndTime() => throw new NotImplementedException();

    public UnitData? FindUnitDataByUnitID(string iname) => throw new NotImplementedException();

    public UnitData? FindUnitDataByUniqueID(long iid) => throw new NotImplementedException();

    public ItemData? FindItemDataByItemID(string? iname, bool all = false) => throw new NotImplementedException();

    public ItemData? FindItemDataByItemParam(ItemParam? param) => throw new NotImplementedException();

    public bool HasItem(string? iname) => throw new NotImplementedException();

    public int GetItemAmount(string? iname, bool noCap = false) => throw new NotImplementedException();

    public void GainItem(string itemID, int num) => throw new NotImplementedException();

    public void GainGold(int gold) => throw new NotImplementedException();

    public bool FindOwner(ArtifactData artifact, out UnitData? unit, out JobData? job, bool includeOverWrite = false) =>
        throw new NotImplementedException();

    public bool CheckEnableCreateItem(ItemParam? param, bool root = true, int needNum = 1, NeedEquipItemList? itemList = null) =>
        throw new NotImplementedException();

    public bool GetEnableCreateEquipItemAll(
        UnitData? unit, EquipData?[]? equips, bool[]? equipFlags, out Dictionary<string, int> consume, out int cost,
        NeedEquipItemList? itemList = null) => throw new NotImplementedException();

    public bool CheckEnableCreateEquipItemAll(
        UnitData? unit, EquipData?[]? equips, out Dictionary<string, int> consume, out int cost,
        NeedEquipItemList? itemList = null) => throw new NotImplementedException();

    /// <summary>
    /// The ref values must be assigned by the caller beforehand, whereas the two methods above hand
    /// consume and cost out.
    /// </summary>
    public bool CheckEnable2(
        UnitData unit, EquipData?[] equipsBase, ref Dictionary<string, int>? consume, ref int cost, ref int targetRank,
        ref bool canJobMaster, ref bool canJobMax, NeedEquipItemList? itemList = null) => throw new NotImplementedException();

    public void OnUnitLevelChange(string unitID, int delta, int level, bool initialize = false) => throw new NotImplementedException();

    public void OnUnitLevelAndJobLevelChange(string unitID, int level, JobData?[]? jobs, bool initialize = false) =>
        throw new NotImplementedException();
}
