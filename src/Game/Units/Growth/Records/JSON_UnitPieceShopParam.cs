/*
 * Describes one shop by name, with its period given as text.
 */
namespace VIDA;

[Wire]
public partial class JSON_UnitPieceShopParam
{
    public string iname;
    public string cost_iname;
    public string banner;
    public string begin_at;
    public string end_at;
}
