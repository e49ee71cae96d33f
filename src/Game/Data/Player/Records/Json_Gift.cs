namespace VIDA;

[Wire]
public partial class Json_Gift
{
    public string iname;
    public int num;
    public int rare = -1;
    public int gold;
    public int coin;
    public int arenacoin;
    public int multicoin;
    public int kakeracoin;
    public Json_GiftConceptCard concept_card;
}
