/*
 * Describes a bond group and answers whether it is open and which level can come next. Being open
 * depends on the player's units, while the term depends on server time, and the two are checked
 * separately. The player's bond and the open state are cached, so Refresh has to be called after
 * either changes. The level checks all go through FindLevel, and IsCanLvUpCheck passes its result
 * to BondData to compare the costs.
 */
namespace VIDA;

/// <summary>Units that share a bond, and when it is open.</summary>
public partial class BondGroupParam
{
    private string localizedNameID;
    private string localizedGroupNameID;
    private string originGroupName;
    private BondGroupBuffParam? mBondGroupBuffParam;
    private BondData? mBondData;
    private bool mIsOpenchecked;
    private bool mIsOpen;

    public string Iname { get; private set; }
    public string Name { get; private set; }
    public string GroupName { get; private set; }
    public string BannerImg { get; private set; }
    public string BgImg { get; private set; }
    public DateTime BeginAt { get; private set; }
    public DateTime EndAt { get; private set; }
    public DateTime ModifiedAt { get; private set; }

    /// <summary>
    /// Matched by Iname; a miss is not kept, so it is searched again next time.
    /// </summary>
    public BondGroupBuffParam? GetGroupBuffParam =>
        mBondGroupBuffParam ??= MasterParam.Current?.mBondGroupBuffParams?.Find(p => p.BondGroupIname == Iname);

    /// <summary>The player's bond, kept until <see cref="Refresh"/>.</summary>
    public BondData? GetBondData =>
        mBondData ??= GameManager.GetInstanceIfInitialized()?.Player.mBondDatas?.Find(bond => bond.BoundGroupIname == Iname);

    /// <summary>
    /// Both ends are excluded. IsOpen and the level checks do not look at the term, so callers have
    /// to ask for it themselves.
    /// </summary>
    public bool IsOpenPropperTerm => BeginAt < TimeManager.ServerTime && TimeManager.ServerTime < EndAt;

    /// <summary>Whether the player opened every door of one of the units. Asked once until <see cref="Refresh"/>.</summary>
    public bool IsOpen
    {
        get
        {
            if (mIsOpenchecked) return mIsOpen;
            // A "no" is kept as well, including one given before the game was initialized.
            mIsOpenchecked = true;
            return mIsOpen = HasMasteredUnit();
        }
    }

    /// <summary>
    /// Keeps the buff record, which is master data and does not depend on the player.
    /// </summary>
    public void Refresh()
    {
        mBondData = null;
        mIsOpenchecked = false;
        mIsOpen = false;
    }

    /// <summary>None while the bond is shut, and once it is as close as it can be.</summary>
    public BondGroupBuffDetaillParam? NextLevel => FindLevel(0);

    /// <param name="lv">Below 1: the next level.</param>
    public bool IsCanLvUpButtonPress(int lv) => FindLevel(lv) != null;

    /// <summary>
    /// FindLevel comes first, so costs are compared only for a level that exists in an open bond.
    /// </summary>
    public bool IsCanLvUpCheck(int lv) => FindLevel(lv) is { } level && BondData.IsLevelUpMaterialEnough(level);

    public bool Deserialize(Json_BondGroupParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Name = json.name;
        GroupName = json.group_name;
        BannerImg = json.banner_image;
        BgImg = json.bg_image;
        // A date that cannot be read keeps its former value. In a new record that is the earliest
        // DateTime, and with such an EndAt the term is never open.
        BeginAt = MasterDate.Read(json.begin_at) ?? BeginAt;
        EndAt = MasterDate.Read(json.end_at) ?? EndAt;
        ModifiedAt = MasterDate.Read(json.modified_at) ?? ModifiedAt;
        return true;
    }

    public bool Deserialize(string language, Json_BondGroupParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public static void Deserialize(ref List<BondGroupParam>? ref_params, Json_BondGroupParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(source));

    public static void Deserialize(string language, ref List<BondGroupParam>? ref_params, Json_BondGroupParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, source) => param.Deserialize(language, source));

    /// <summary>
    /// Needs Iname from Deserialize for both IDs.
    /// </summary>
    public void localizeFields(string language)
    {
        localizedNameID = typeof(BondGroupParam).GenerateLocalizedID(Iname, "NAME");
        localizedGroupNameID = typeof(BondGroupParam).GenerateLocalizedID(Iname, "GROUPNAME");
        // Has to be saved before the next line overwrites GroupName.
        originGroupName = GroupName;
        GroupName = MasterText.Get(language, localizedGroupNameID);
        Name = MasterText.Get(language, localizedNameID);
    }

    private bool HasMasteredUnit()
    {
        if (GameManager.GetInstanceIfInitialized() is not { } game || GetGroupBuffParam is not { } buffs) return false;
        // Units that are not playable cannot open the bond, even if the record names them. The set
        // saves searching the list for each unit.
        var playable = game.MasterParam.GetAllPlayableUnitParams().Select(unit => unit.iname).ToHashSet();
        return buffs.GetGroupUnitInames.Exists(iname =>
            playable.Contains(iname) && TobiraUtility.IsClearAllTobiraMaster(game.Player.FindUnitDataByUnitID(iname)));
    }

    private BondGroupBuffDetaillParam? FindLevel(int lv)
    {
        if (!IsOpen) return null;
        // With a bond at Lv 2 a request for 0 becomes 3; without a bond it becomes 1.
        if (lv < 1) lv = (GetBondData?.Lv ?? 0) + 1;
        var level = GetGroupBuffParam?.Buffs.Find(b => b.Level == lv);
        // A level without a buff is treated like a missing one, so it cannot be bought.
        return string.IsNullOrEmpty(level?.BuffIname) ? null : level;
    }
}
