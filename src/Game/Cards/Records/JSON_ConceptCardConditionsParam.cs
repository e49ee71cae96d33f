/*
 * Carries one named conditions row as plain wire values: integers for the el_ fields and type
 * codes, names for the groups.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConceptCardConditionsParam
{
    public string iname;
    public int el_fire;
    public int el_watr;
    public int el_wind;
    public int el_thdr;
    public int el_lit;
    public int el_drk;
    public string un_group;
    public int units_cnds_type;
    public string job_group;
    public int jobs_cnds_type;
    public int sex;
    public int[] birth_id;
}
