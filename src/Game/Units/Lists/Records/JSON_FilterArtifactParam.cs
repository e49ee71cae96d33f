/*
 * Carries one row of artifact filters as plain data, with the conditions to choose from nested in
 * it as an array.
 */
namespace VIDA;

[Wire]
public partial class JSON_FilterArtifactParam
{
    public string iname;
    public string tab_name;
    public string name;
    public int filter_type;
    public Condition[] cnds;

    [Wire]
    public partial class Condition
    {
        public string cnds_name;
        public string name;
        public int rarity;
        public int equip_type;
        public string[] arms_type;
    }
}
