/*
 * Carries one ranked season: its mode, name, dates, disabled days and hurl.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusRankParam
{
    public int id;
    public int btl_mode;
    public string name;
    public int limit;
    public string begin_at;
    public string end_at;
    public string[] disabledate;
    public string hurl;
}
