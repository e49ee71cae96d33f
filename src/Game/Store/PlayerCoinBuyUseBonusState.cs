namespace VIDA;

/// <summary>Coins bought or spent so far in a campaign.</summary>
public partial class PlayerCoinBuyUseBonusState
{
    public string iname;
    public int total;

    public void Deserialize(JSON_PlayerCoinBuyUseBonusState? json)
    {
        if (json != null) (iname, total) = (json.iname, json.total);
    }
}
