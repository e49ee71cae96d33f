/*
 * Changes what surrounds a clip: screen colour, map light and fog, music, buff effects and sounds.
 * Fades, music and buff effects are set off once at the start, with nothing to undo at the end.
 * CutoffStaticLight switches light and fog back in OnEnd. The sound events set up a player
 * component on the clip's object, play it, and destroy the component when the event ends.
 */
namespace VIDA;

/// <summary>Covers the screen with a colour, or uncovers it.</summary>
public class FadeInOut : AnimEvent
{
    public bool IsFadeOut;
    public bool IsAdditive;
    public Color FadeColor = Color.Black;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        // Uncovering is a fade to clear, and it overwrites whatever colour the event was given.
        if (IsFadeOut) FadeColor = Color.Clear;
        var layer = IsAdditive ? FadeController.LayerType.Add : FadeController.LayerType.AlphaBlend;
        // The fade takes the whole span of the event: from 1.5 to 2 it lasts 0.5.
        FadeController.Instance.FadeTo(FadeColor, End - Start, (int)layer);
    }
}

/// <summary>Keeps the light and the fog of the map from a figure, as if it stood on a stage.</summary>
public class CutoffStaticLight : AnimEvent
{
    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        Switch(go, false);
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        Switch(go, true);
    }

    /// <summary>
    /// A generated character is taken before a unit above the object. With neither, the method
    /// returns before it touches the fog, so the fog changes only along with a figure's light.
    /// </summary>
    private static void Switch(GameObject go, bool lit)
    {
        if (go.Get<GeneratedCharacter>() is { } character) character.EnableStaticLight(lit);
        else if (go.InParents<TacticsUnitController>() is { } unit) unit.EnableStaticLight(lit);
        else return;
        CameraHook.SetDisableFog(!lit);
    }
}

/// <summary>Changes the music; without a name back to that of the battle.</summary>
public class ChangeBGM : AnimEvent
{
    public string BgmId = "";

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        // Going back to the battle's music needs a battle scene; a named piece plays without one.
        if (string.IsNullOrEmpty(BgmId)) SceneBattle.Instance.OrNull()?.PlayBGM();
        else MySound.Instance.PlayBGM(BgmId, null, false);
    }
}

/// <summary>Shows early what the skill strengthens or weakens.</summary>
public class BuffEffectEvent : AnimEvent
{
    /// <summary>
    /// The two flags are independent: with both set the target's effects come first, with neither
    /// nothing is shown.
    /// </summary>
    public bool IsDispTarget = true;
    public bool IsDispSelf;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (EventActors.Caster(go) is not { } caster) return;
        if (IsDispTarget) caster.BuffEffectTarget();
        if (IsDispSelf) caster.BuffEffectSelf();
    }
}

/// <summary>
/// Plays one cue through a CustomSound that is removed with the event.
/// </summary>
public class SoundSE : AnimEvent
{
    public CustomSound.EType SoundType;
    public string CueID;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (string.IsNullOrEmpty(CueID)) return;
        var sound = go.RequireComponent<CustomSound>();
        sound.type = SoundType;
        sound.cueID = CueID;
        sound.StopSec = 0;
        // With this and the loop off, the call to Play below is what starts the cue, and it runs
        // once.
        sound.PlayOnAwake = false;
        sound.LoopFlag = false;
        sound.Play();
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        Objects.Destroy(go.Get<CustomSound>());
    }
}

/// <summary>
/// Needs both a sheet and a cue; if either is empty, OnStart sets up no player.
/// </summary>
public class SoundVoice1 : AnimEvent
{
    public string SheetName;
    public string CueID;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (string.IsNullOrEmpty(SheetName) || string.IsNullOrEmpty(CueID)) return;
        var sound = go.RequireComponent<CustomSound3>();
        (sound.sheetName, sound.cueID, sound.PlayOnEnable) = (SheetName, CueID, false); // once is enough
        sound.Play();
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        Objects.Destroy(go.Get<CustomSound3>());
    }
}

/// <summary>Somebody says a line of his own.</summary>
public class SoundVoice2 : AnimEvent
{
    public UnitVoice.ECharType CharType;
    public UnitVoice.eCollaboType CollaboType;
    public string DirectCharName;
    public string DirectSkinName;
    public string CueName;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        var voice = go.RequireComponent<UnitVoice>();
        (voice.CharType, voice.CollaboType) = (CharType, CollaboType);
        voice.DirectCharName = DirectCharName;
        voice.DirectSkinName = DirectSkinName;
        voice.CueName = CueName;
        voice.PlayOnAwake = false;
        // Keep this order: the fields above are filled before the default names are asked for,
        // those names go straight into SetCharName, and Play waits until the cue name is set up.
        voice.GetDefaultCharName(out string charName, out string sheetName, out string cueName);
        voice.SetCharName(charName, sheetName, cueName);
        voice.SetupCueName();
        voice.Play();
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        Objects.Destroy(go.Get<UnitVoice>());
    }
}
