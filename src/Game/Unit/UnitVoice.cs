/*
 * Carries the settings of a voice line as public fields: a character type, names for character,
 * skin and cue, a play flag and a collabo type.
 */
namespace VIDA;

/// <summary>Says a line with a unit's own voice.</summary>
public partial class UnitVoice : Component
{
    public ECharType CharType;
    public string DirectCharName;
    public string DirectSkinName;
    public string CueName;
    public bool PlayOnAwake;
    public eCollaboType CollaboType;

    /// <summary>
    /// The numbers are written out, so members can be reordered without changing their values.
    /// </summary>
    public enum ECharType
    {
        AUTO = 0,
        DIRECT_CHAR_NAME = 1,
        BATTLE_SKILL = 2,
        BATTLE_SKILL_COLLABO = 3,
    }

    public enum eCollaboType
    {
        MAIN = 0,
        SUB = 1,
    }

    public void GetDefaultCharName(out string directName, out string sheetName, out string cueName) => throw new NotImplementedException();
    public bool SetCharName(string directName, string sheetName, string cueName) => throw new NotImplementedException();
    public bool SetupCueName() => throw new NotImplementedException();
    public void Play() => throw new NotImplementedException();
}
