namespace VIDA;

/// <summary>How far apart opponents on a tower floor may be.</summary>
public partial class VersusMatchCondParam
{
    public int Floor;
    public int LvRange;
    public int FloorRange;

    public void Deserialize(JSON_VersusMatchCondParam? json)
    {
        if (json == null) return;
        Floor = json.floor;
        LvRange = json.lvrang;
        FloorRange = json.floorrange;
    }
}
