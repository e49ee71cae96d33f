/*
 * Works out which voice a unit speaks with, loads it and plays one line through it. On enabling,
 * GetDefaultCharName collects candidate names and SetCharName turns them into a loaded
 * MySound.Voice, going through SetDirectName when sheet or cue is missing. SetupCueName then puts
 * the loaded name into the line, and Play says it. The loaded voice and the names it was loaded
 * for change together, since those names decide whether a later request needs a new voice.
 */
namespace VIDA;

/// <summary>Says a line with a unit's own voice: the one shown here, the one that fights, or a certain one.</summary>
public partial class UnitVoice : Component
{
    public ECharType CharType;
    public string DirectCharName = "", DirectSkinName = "";

    /// <summary>The line; "charactorname" in it stands for the unit.</summary>
    public string CueName = "";
    public bool PlayOnAwake;
    public eCollaboType CollaboType;

    private MySound.Voice? mVoice;
    private string mCharName = "", mSkinName = "", mCueName = "";
    private bool mPlayAutomatic;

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

    /// <summary>
    /// OrNull turns a destroyed scene into null, which the plain null test of "?." would take for
    /// present.
    /// </summary>
    private static Unit? Fighter => SceneBattle.Instance.OrNull()?.Battle?.CurrentUnit;

    /// <summary>
    /// Only AUTO looks for a unit. The direct name is handed out in every mode, so when AUTO finds
    /// nobody, the empty sheet and cue make SetCharName fall back to it.
    /// </summary>
    public void GetDefaultCharName(out string directName, out string sheetName, out string cueName)
    {
        directName = DirectCharName;
        (sheetName, cueName) = CharType == ECharType.AUTO ? SearchUnitSkinVoiceName() : ("", "");
    }

    /// <summary>True when another voice was loaded.</summary>
    public bool SetCharName(string directName, string sheetName, string cueName)
    {
        // In the two battle modes the names passed in are ignored and replaced by those of the
        // speaking unit.
        if (CharType is ECharType.BATTLE_SKILL or ECharType.BATTLE_SKILL_COLLABO)
        {
            var speaker = CharType == ECharType.BATTLE_SKILL ? Fighter : Partner();
            // The collaboration mode drops its voice even when a speaker exists, so the comparison
            // below can't keep it and the voice is loaded anew each time.
            if (speaker is null || CharType == ECharType.BATTLE_SKILL_COLLABO) Discard();
            if (speaker is null) return false;
            (sheetName, cueName) = NamesOf(speaker);
            if (sheetName.Length == 0) return false;
        }
        else if (sheetName.Length == 0 || cueName.Length == 0)
        {
            return SetDirectName(directName);
        }
        if (mVoice is not null && cueName == mCharName) return false;
        Discard();
        (mCharName, mSkinName) = (cueName, "");
        mVoice = new MySound.Voice(MySound.VoiceCueSheetName(sheetName), sheetName, cueName + "_");
        SetupCueName();
        return true;
    }

    /// <summary>
    /// Call this after changing CueName while the same voice stays loaded: SetCharName returns
    /// before it gets here in that case.
    /// </summary>
    public bool SetupCueName()
    {
        if (CueName.Length == 0 || mCharName.Length == 0) return false;
        mCueName = MySound.Voice.ReplaceCharNameOfCueName(CueName, mCharName);
        return true;
    }

    public void Play() => mVoice?.PlayDirect(mCueName);

    public void Discard()
    {
        mVoice?.Cleanup(); // what it is saying is still heard to the end
        (mVoice, mCharName, mSkinName) = (null, "", "");
    }

    protected override void OnEnable()
    {
        mPlayAutomatic = PlayOnAwake;
        GetDefaultCharName(out string direct, out string sheet, out string cue);
        SetCharName(direct, sheet, cue);
    }

    protected override void Update()
    {
        // The line waits for the first Update after enabling, so a voice set in between is the one
        // heard. Clearing the flag afterwards keeps it to one playing per enabling.
        if (mPlayAutomatic) Play();
        mPlayAutomatic = false;
    }

    protected override void OnDisable() => mPlayAutomatic = false;
    protected override void OnDestroy() => Discard();

    private static (string Sheet, string Cue) NamesOf(Unit unit) => NamesOf(unit.UnitData);
    private static (string Sheet, string Cue) NamesOf(UnitData unit) => (unit.GetUnitSkinVoiceSheetName() ?? "", unit.GetUnitSkinVoiceCueName() ?? "");

    private Unit? Partner()
    {
        var battle = SceneBattle.Instance.OrNull();
        return CollaboType == eCollaboType.MAIN ? battle?.CollaboMainUnit : battle?.CollaboSubUnit;
    }

    private bool SetDirectName(string name)
    {
        if (name.Length == 0)
        {
            Discard();
            return false;
        }
        // The skin is compared too, because the same name with another skin loads another sheet:
        // "a" with skin "b" gives "a_b", without a skin just "a".
        if (mVoice is not null && name == mCharName && DirectSkinName == mSkinName) return false;
        Discard();
        (mCharName, mSkinName) = (name, DirectSkinName);
        mVoice = new MySound.Voice(DirectSkinName.Length == 0 ? name : $"{name}_{DirectSkinName}", name);
        SetupCueName();
        return true;
    }

    private (string Sheet, string Cue) SearchUnitSkinVoiceName()
    {
        if (DataSource.FindDataOfClass<UnitParam>(GameObject, null) is { voice: { Length: > 0 } voice }) return (voice, voice);
        // A unit with only one of the two names is passed over. Speakers yields lazily, so later
        // places aren't searched once one fits.
        foreach (var unit in Speakers())
            if (unit is not null && NamesOf(unit) is { Sheet.Length: > 0, Cue.Length: > 0 } names) return names;
        return ("", "");
    }

    // Whom the screen shows, who fights, or whom the player chose last: in a common room, of those whom somebody else has brought.
    private IEnumerable<UnitData?> Speakers()
    {
        yield return DataSource.FindDataOfClass<Unit>(GameObject, null)?.UnitData;
        yield return DataSource.FindDataOfClass<UnitData>(GameObject, null);
        yield return Fighter?.UnitData;
        yield return GameUtility.GetCurrentScene() == GameUtility.EScene.HOME_MULTI
            ? GlobalVars.SelectedMultiPlayerData?.units?.FirstOrDefault(static entry => entry.slot == PartyUnitSlot.Active.OrNull()?.Index)?.unit
            : GameManager.GetInstanceIfInitialized()?.Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID.Get());
    }
}
