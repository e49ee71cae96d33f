/*
 * Groups references to lottery states under one name.
 */
namespace VIDA;

[Wire]
public partial class JSON_RuneLotteryEvoStatePack
{
    public string iname;
    public JSON_RuneLotteryStatePack[] lottery_state;
}
