namespace VIDA;

/// <summary>The same product under the id of one store and under that of all others.</summary>
public partial class BuyCoinProductConvertParam
{
    private string mName;
    private string mConvert;

    public string Name => mName;
    public string Convert => mConvert;

    public bool Deserialize(JSON_BuyCoinProductConvertParam? json)
    {
        if (json == null) return false;
        mName = json.name;
        mConvert = json.convert;
        return true;
    }
}
