namespace VIDA;

public class Json_GachaRateParam
{
    public JSON_GachaRateParam[]? drops;
}

public class JSON_GachaRateParam
{
    public string iname = "";
    public string itype = "";

    /// <summary>A weight among all of the table, not a percentage.</summary>
    public float rate;

    public int rare = -1;
    public int num;
}
