namespace VIDA;

/// <summary>The player's limits at one level.</summary>
public partial class PlayerParam
{
    public int pt; // stamina
    public int ucap; // units
    public int icap; // items
    public int ecap; // equipment
    public int fcap; // friends

    public bool Deserialize(JSON_PlayerParam? json)
    {
        if (json == null) return false;
        pt = json.pt;
        ucap = json.ucap;
        icap = json.icap;
        ecap = json.ecap;
        fcap = json.fcap;
        return true;
    }
}
