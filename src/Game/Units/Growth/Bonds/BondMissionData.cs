namespace VIDA;

/// <summary>A mission of a bond that the player has reached.</summary>
public partial class BondMissionData
{
    public bool Deserialize(JSON_BondMissionData? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        IsReceived = json.is_received > 0;
        return true;
    }
}
