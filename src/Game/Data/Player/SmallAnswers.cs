namespace VIDA;

/// <summary>The tips that the player has read.</summary>
public class Json_Tips
{
    public string[] tips;
}

/// <summary>The tip that was just read.</summary>
public class Json_ReturnTips
{
    public string tips;
}

/// <summary>The units from which a ticket lets the player choose.</summary>
public class Json_UnitSelectResponse
{
    public Json_UnitSelectItem[] select;
}

public class Json_UnitSelectItem
{
    public string iname;
    public int convert_piece_num;
}

/// <summary>The items from which a ticket lets the player choose.</summary>
public class Json_ItemSelectResponse
{
    public Json_ItemSelectItem[] select;
}

public class Json_ItemSelectItem
{
    public string iname;
    public short id;
    public short num;
}

public class JSON_BlockFeatureParamResponse
{
    public string[]? block_features;
}

public class BlockFeatureParamResponse
{
    public bool Deserialize(JSON_BlockFeatureParamResponse? json)
    {
        if (json?.block_features is { } features) GameManager.Instance.SetBlockedFeatures(features);
        return true;
    }
}
