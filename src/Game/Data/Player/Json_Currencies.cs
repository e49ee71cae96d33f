namespace VIDA;

public partial class Json_Currencies
{
    public int gold;
    public Json_Coin? coin;
    public int arenacoin;
    public int multicoin;
    public int enseicoin;
    public int kakeracoin;
}
