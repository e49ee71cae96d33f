namespace VIDA;

/// <summary>What something done to a rune costs.</summary>
public partial class RuneCost
{
    public string iname;
    public string use_item;
    public int use_num;
    public int use_zeny;
    public int use_coin;

    public bool Deserialize(JSON_RuneCost json)
    {
        iname = json.iname;
        use_item = json.use_item;
        use_num = json.use_item_num;
        use_zeny = json.use_gold;
        use_coin = json.use_coin;
        return true;
    }

    public bool IsPlayerAmountEnough()
    {
        var player = GameManager.Instance.Player;
        return (string.IsNullOrEmpty(use_item) || player.GetItemAmount(use_item, true) >= use_num)
            && player.Gold >= use_zeny
            && player.Coin >= use_coin;
    }
}
