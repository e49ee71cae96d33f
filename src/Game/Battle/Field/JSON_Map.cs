namespace VIDA;

/// <summary>The file of a map's cells, row by row.</summary>
public sealed class JSON_Map
{
    public int w;
    public int h;
    public JSON_MapGrid[] grid = [];
}

public sealed class JSON_MapGrid
{
    public int h;
    public string tile = "";
    public int enter;
}
