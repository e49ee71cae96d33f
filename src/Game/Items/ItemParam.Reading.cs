/*
 * Fills an ItemParam from its record in the master data, then with the texts of a language. The
 * Deserialize that takes a language runs the plain one first and goes on only if that gave true,
 * because the text ids are built from iname. The localized name then replaces the one from the
 * record, while expr and flavor are set by localizeFields and not by the record.
 */
namespace VIDA;

public partial class ItemParam
{
    public void Deserialize(string language, JSON_ItemParam? json)
    {
        if (Deserialize(json)) localizeFields(language);
    }

    public bool Deserialize(JSON_ItemParam? json)
    {
        // Without a record all fields stay as they are.
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        rare = json.rare;
        cap = json.cap;
        invcap = json.invcap;
        coin = json.coin;
        tour_coin = json.tc;
        arena_coin = json.ac;
        multi_coin = json.mc;
        piece_point = json.pp;
        buy = json.buy;
        sell = json.sell;
        enhace_cost = json.encost;
        enhace_point = json.enpt;
        facility_point = json.facilitypt;
        value = json.val;
        icon = json.icon;
        skill = json.skill;
        recipe = json.recipe;
        cmn_type = json.cmn_type;
        gl_summon_coin_expire = json.gl_summon_coin_expire;
        type = (EItemType)json.type;
        tabtype = (EItemTabType)json.tabtype;
        // At least 1, so a record with 0 gives 1.
        equipLv = Math.Max(json.eqlv, 1);
        is_valuables = json.is_valuables > 0;
        gallery_view = (GalleryVisibilityType)json.gallery_view;
        // The fallbacks are the earliest and the latest date there is, so an item without dates is
        // open at both ends.
        begin_at = MasterDate.Parse(json.begin_at, DateTime.MinValue);
        end_at = MasterDate.Parse(json.end_at, DateTime.MaxValue);
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(ItemParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(ItemParam).GenerateLocalizedID(iname, "EXPR");
        localizedFlavorID = typeof(ItemParam).GenerateLocalizedID(iname, "FLAVOR");
    }

    public void localizeFields(string language)
    {
        // Builds the three ids that the lookups below need, so it has to stay first.
        init();
        name = MasterText.Get(language, localizedNameID);
        expr = MasterText.Get(language, localizedExprID);
        flavor = MasterText.Get(language, localizedFlavorID, out hasFlavor);
    }
}
