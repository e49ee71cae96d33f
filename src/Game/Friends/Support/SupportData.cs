namespace VIDA;

/// <summary>A unit that another player lends for a battle.</summary>
public partial class SupportData
{
    /// <summary>A player lends one unit of any element, in the place of <see cref="EElement.None"/>, and one of each.</summary>
    public const int Slots = 7;

    public UnitData? Unit;
    public string FUID;
    public string PlayerName;
    public int PlayerLevel;
    public string UnitID;
    public int UnitLevel;
    public int UnitRarity;
    public string? JobID;
    public int LeaderSkillLevel;
    public int Cost;
    public int mIsFriend;
    public List<BondData> mBondDatas = [];
    public readonly List<AdventureDataBase> mAdvDataBaseList = [];

    public UnitParam? UnitParam => string.IsNullOrEmpty(UnitID) ? null : GameManager.Instance.MasterParam.FindUnitParam(UnitID);
    public string? UnitName => UnitParam?.name;
    public SkillParam? LeaderSkill => Unit?.LeaderSkill?.SkillParam;
    public EElement UnitElement => Unit?.Element ?? EElement.None;
    public bool IsFriend => mIsFriend == 1;
    public List<BondData> BondDatas => mBondDatas;
    public List<AdventureDataBase> AdvDataBaseList => mAdvDataBaseList;

    public string? IconPath => UnitParam is { } param ? AssetPath.UnitSkinIconSmall(param, Unit?.GetSelectedSkin(), Unit?.CurrentJob?.JobID) : null;

    /// <summary>Somebody whom the player fought beside, with the unit that they led.</summary>
    public static SupportData Of(string fuid, string name, int level, UnitData unit) => new()
    {
        FUID = fuid, PlayerName = name, PlayerLevel = level,
        Unit = unit, UnitID = unit.UnitParam.iname, UnitLevel = unit.Lv, UnitRarity = unit.Rarity, JobID = unit.CurrentJob?.JobID,
        LeaderSkillLevel = unit.UnitParam.GetLeaderSkillLevel(unit.Rarity, unit.AwakeLv),
    };

    /// <summary>What the player is asked before the unit comes along.</summary>
    internal string PriceQuestion => LocalizedText.Get(Cost < 1 ? "sys.SUPPORT_CONFIRM1" : "sys.SUPPORT_CONFIRM2", PlayerName, Written.Number(Cost));

    public int GetCost() => Cost;

    /// <summary>The unit brings what its owner's expeditions and bonds give it.</summary>
    public void Deserialize(Json_Support json)
    {
        FUID = json.fuid;
        PlayerName = json.name;
        PlayerLevel = json.lv;
        Cost = json.cost;
        mIsFriend = json.isFriend;
        if (json.unit != null) ReadUnit(json.unit);

        mAdvDataBaseList.Clear();
        mAdvDataBaseList.AddRange(MasterRows.Each(json.adventure_areas, static (AdventureDataBase area, JSON_AdventureDataBase row) => area.Deserialize(row)));
        mBondDatas = [.. MasterRows.Each(json.bonds, static (BondData bond, Json_BondData row) => bond.Deserialize(row))];
        if (Unit == null) return;
        (Unit.AdvDataBaseList, Unit.BondDataList) = (mAdvDataBaseList, mBondDatas);
        Unit.CalcStatus();
    }

    private void ReadUnit(Json_Unit json)
    {
        (UnitID, UnitLevel, UnitRarity) = (json.iname, json.lv, json.rare);
        if (json.select != null) JobID = json.jobs?.FirstOrDefault(job => job?.iid == json.select.job)?.iname;
        LeaderSkillLevel = UnitParam!.GetLeaderSkillLevel(UnitRarity, json.plus);
        Unit = new UnitData();
        Unit.Deserialize(json);
    }
}
