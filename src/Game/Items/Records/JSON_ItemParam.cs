/*
 * Holds an item's row in raw form: enums, flags and dates are still plain numbers and strings
 * here, and have to be converted before they fit the typed fields of ItemParam.
 */
namespace VIDA;

[Wire]
public partial class JSON_ItemParam
{
    public string iname;
    public string name;
    public string expr;
    public string flavor;
    public int type;
    public int tabtype;
    public int rare;
    public int cap;
    public int invcap;
    public int eqlv;
    public int coin;
    public int tc;
    public int ac;
    public int ec;
    public int mc;
    public int pp;
    public int buy;
    public int sell;
    public int encost;
    public int enpt;
    public int facilitypt;
    public int val;
    public string icon;
    public string skill;
    public string recipe;
    public int is_valuables;
    public int is_cmn;
    public byte cmn_type;
    [Words] public string gl_summon_coin_expire;
    public int gallery_view;
    public string begin_at;
    public string end_at;
}
