/*
 * Groups under one name the conditions on the wire, each with its type, text, level, unit group,
 * element, birth, gender and power fields.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureCondParam
{
    public string iname;
    public Cond[] conds;

    [Wire]
    public partial class Cond
    {
        public int cond_type;
        public string cond_text;
        public int level;
        public string unit_group;
        public int[] elems;
        public int[] births;
        public int gender;
        public int cp_min;
        public int all_cp_min;
    }
}
