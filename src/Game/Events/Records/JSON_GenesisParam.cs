/*
 * Wire record of a genesis period, its two times still unparsed strings.
 */
namespace VIDA;

[Wire]
public partial class JSON_GenesisParam
{
    public string iname;
    public int is_valid;
    public string begin_at;
    public string end_at;
}
