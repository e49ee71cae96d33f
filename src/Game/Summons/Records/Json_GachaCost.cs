namespace VIDA;

/// <summary>The price of a summon; -1 where it can't be paid that way.</summary>
public class Json_GachaCost
{
    public float gold = -1;
    public float coin = -1;
    public float coin_p = -1;
    public Json_GachaCostTicket? ticket;
    public Json_GachaCostItem? item;
    public string discount_item = "";
}

public class Json_GachaCostTicket
{
    public string iname;
    public int num;
}

public class Json_GachaCostItem
{
    public string iname;
    public int num;
}
