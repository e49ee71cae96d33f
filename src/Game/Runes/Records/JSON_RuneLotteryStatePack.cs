/*
 * Refers to one lottery state by a string.
 */
namespace VIDA;

[Wire]
public partial class JSON_RuneLotteryStatePack
{
    public string base_state;
}
