namespace VIDA;

/// <summary>Kinds of battle in which units can have another loadout than usual.</summary>
public enum eOverWritePartyType
{
    None = 0,
    Arena = 1,
    ArenaDef = 2,
    Support_Favorite = 3,
    Support_Fire = 4,
    Support_Water = 5,
    Support_Wind = 6,
    Support_Thunder = 7,
    Support_Shine = 8,
    Support_Dark = 9,
    GvGPreset = 10,
    GvGTemp = 11, // only while the party screen is open
}
