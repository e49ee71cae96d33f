namespace VIDA;

/// <summary>How full the player's gauge of one rarity of runes is. It helps enhancements to succeed.</summary>
public partial class RuneEnforceGaugeData
{
    public byte rare;
    public short val; // percent

    public bool Deserialize(Json_RuneEnforceGaugeData? json)
    {
        if (json == null) return false;
        rare = (byte)json.rare;
        val = (short)json.val;
        return true;
    }
}
