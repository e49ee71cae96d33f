/*
 * Holds the master record of one bond level and resolves the names in it. Deserialize copies the
 * JSON, and localizeFields may then replace the texts. Buff, pieces, recipe and units are looked
 * up through the master data when first asked for and kept afterwards.
 */
namespace VIDA;

/// <summary>One level of a bond: its buff, the units that receive it, and what reaching it costs.</summary>
public partial class BondGroupBuffDetaillParam
{
    private string localizedNameID;
    private string localizedExprID;
    private BuffEffectParam? mBuffEffectParam;
    private BondPieceParam? mBondPieceParam;
    private BondRecipeParam? mBondRecipeParam;
    private List<string>? mGetUnitInameAll;

    public int Level { get; private set; }
    public string Name { get; private set; }
    public string Expr { get; private set; }
    public EAbilityTypeDetail TypeDetail { get; private set; }
    public string BuffIname { get; private set; }
    public string PieceIname { get; private set; }
    public string RecipeIname { get; private set; }
    public int NeedGoldNum { get; private set; }
    public string NeedItemIname { get; private set; }
    public int NeedItemNum { get; private set; }
    public string UnitGroupIname { get; private set; }
    public List<string>? UnitInames { get; private set; }

    /// <summary>The units that the record names itself, then those of its group.</summary>
    public List<string> GetBuffUnitInames
    {
        get
        {
            if (mGetUnitInameAll != null) return mGetUnitInameAll;
            // The result is kept, so the unit groups have to be loaded before the first call.
            // Without a group this is the UnitInames list itself, which callers must not change.
            mGetUnitInameAll = UnitInames ?? [];
            if (!string.IsNullOrEmpty(UnitGroupIname) && MasterParam.Current?.GetUnitGroup(UnitGroupIname) is { } group)
                mGetUnitInameAll = [.. mGetUnitInameAll.Union(group.units ?? [])];
            return mGetUnitInameAll;
        }
    }

    /// <summary>
    /// Only a hit is kept in these three; after a null the next call searches again.
    /// </summary>
    public BuffEffectParam? GetBuffEffectParam => mBuffEffectParam ??= MasterParam.Current?.GetBuffEffectParam(BuffIname);
    public BondPieceParam? GetBondPieceParam => mBondPieceParam ??= BondPieceParam.GetParam(PieceIname);
    public BondRecipeParam? GetBondRecipeParam => mBondRecipeParam ??= BondRecipeParam.GetParam(RecipeIname);

    /// <summary>What reaching it costs besides gold and shards.</summary>
    public IEnumerable<(string Iname, int Num)> NeedItems
    {
        get
        {
            // The single item comes first, then the recipe's. The same item in both is returned
            // twice, not summed.
            if (!string.IsNullOrEmpty(NeedItemIname)) yield return (NeedItemIname, NeedItemNum);
            foreach (var item in GetBondRecipeParam?.Materials ?? []) yield return (item.ItemIname, item.Num);
        }
    }

    public bool Deserialize(Json_BondGroupBuffParamDetail? json)
    {
        if (json == null) return false;
        Level = json.level;
        Name = json.name;
        Expr = json.expr;
        // A plain cast, so a number that the enum does not name is kept as it is.
        TypeDetail = (EAbilityTypeDetail)json.type_detail;
        BuffIname = json.buff_iname;
        PieceIname = json.mats_piece_iname;
        RecipeIname = json.mats_recipe_iname;
        NeedGoldNum = json.need_gold_num;
        NeedItemIname = json.need_item_iname;
        NeedItemNum = json.need_item_num;
        UnitGroupIname = json.unit_group_iname;
        // A missing array stays null and is read as empty by GetBuffUnitInames.
        UnitInames = json.unit_inames?.ToList();
        return true;
    }

    /// <summary>
    /// Has to run after Deserialize, as the text IDs are built from BuffIname and the texts of the
    /// record are overwritten.
    /// </summary>
    public void localizeFields(string language)
    {
        localizedNameID = typeof(BondGroupBuffDetaillParam).GenerateLocalizedID(BuffIname, "NAME");
        localizedExprID = typeof(BondGroupBuffDetaillParam).GenerateLocalizedID(BuffIname, "EXPR");
        Name = MasterText.Get(language, localizedNameID);
        Expr = MasterText.Get(language, localizedExprID);
    }
}
