/*
 * Carries one guild emblem as sent, with start and end still as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuildEmblemParam
{
    public string iname;
    [Words] public string name;
    public int cnds_type;
    public int cnds_val;
    public string image;
    public string start_at;
    public string end_at;
}
