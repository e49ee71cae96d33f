/*
 * Carries one row for a breakable object. Since rest_hps is a single text, splitting and checking
 * it is left to the reader.
 */
namespace VIDA;

[Wire]
public partial class JSON_BreakObjParam
{
    public string iname;
    public string name;
    public string expr;
    public string unit_id;
    public int clash_type;
    public int ai_type;
    public int side_type;
    public int ray_type;
    public int is_ui;
    public string rest_hps;
    public int clock;
    public int appear_dir;
}
