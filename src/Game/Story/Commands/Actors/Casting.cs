/*
 * Puts figures on the stage and changes them while a scene runs. A spawning command builds its
 * figure hidden in PreloadAssets, keeps it in mController and shows it through Appear when its
 * turn comes, so commands that preload afterwards can already find it. The dressing commands
 * create no figure: they look one up, change it in Dress and hand on in the same call. A figure
 * that can't be found is passed over, and the sequence goes on.
 */
using System.Collections;

namespace VIDA;

/// <summary>Brings a figure that takes no part in the battle. It is there from the start, hidden, so that other commands can load for it.</summary>
public abstract class SpawnActorAction : ActorAction
{
    public string UnitID = "", JobID = "";

    /// <summary>It stays as long as the map does.</summary>
    public bool Persistent;
    /// <summary>
    /// Copied to the figure before SetupUnit is called, like the posture, the name and
    /// KeepUnitHidden.
    /// </summary>
    public bool ShowEquipments = true;
    public TacticsUnitController.PostureTypes Posture;

    /// <summary>
    /// Null until PreloadAssets has run. Must be set before LoadClips, because LoadClip finds its
    /// figure through Actor.
    /// </summary>
    private TacticsUnitController? mController;

    /// <summary>
    /// The figure made here, not one looked up by ActorID, so another bearer of the same name can't
    /// be mistaken for it.
    /// </summary>
    protected override TacticsUnitController? Actor => mController.OrNull();

    public override IEnumerator PreloadAssets()
    {
        var actor = mController = new GameObject("DemoCharacter").Add<TacticsUnitController>();
        actor.LoadEquipments = ShowEquipments;
        actor.Posture = Posture;
        actor.UniqueName = ActorID;
        actor.KeepUnitHidden = true;
        actor.SetupUnit(UnitID, JobID);
        // Persistent is overwritten with what proved possible. Without a current battle scene it
        // turns false, the figure gets no parent here, and OnDestroy removes it like any passing
        // guest.
        var map = Persistent ? SceneBattle.Instance.OrNull()?.CurrentScene.OrNull() : null;
        if (Persistent = map is not null) actor.Transform.SetParent(map!.Transform, keepWorld: false);
        Sequence!.SpawnedObjects.Add(actor.GameObject);
        yield return null;
        // A subclass may start loading and return without waiting; the loop on IsLoading below
        // waits for that too.
        yield return LoadClips(actor);
        while (actor.IsLoading) yield return null;
    }

    protected abstract void Appear(TacticsUnitController actor);

    protected virtual IEnumerator LoadClips(TacticsUnitController actor)
    {
        yield break;
    }

    /// <summary>
    /// ActivateNext is called with or without a figure, so one that is gone can't hold up the
    /// scene.
    /// </summary>
    protected override void OnActivate()
    {
        if (Actor is { } actor) Appear(actor);
        ActivateNext();
    }

    protected override void OnDestroy()
    {
        // Clips are unloaded first, while the figure still exists. A persistent figure stays
        // behind but loses the clips that this command loaded.
        base.OnDestroy();
        if (!Persistent) GameUtility.DestroyGameObject(mController);
    }
}

/// <summary>In the middle of a cell.</summary>
public class EventAction_SpawnActor : SpawnActorAction
{
    /// <summary>
    /// A cell, whose y runs along the world's Z: (3, 5) puts the figure at (3.5, 0, 5.5).
    /// </summary>
    public IntVector2 Position;

    /// <summary>In degrees.</summary>
    public int Angle;

    protected override void Appear(TacticsUnitController actor)
    {
        (actor.Transform.Position, actor.Transform.Rotation) = (new(Position.x + 0.5f, 0, Position.y + 0.5f), Angles.Euler(0, Angle, 0));
        actor.SetVisible(true);
    }
}

/// <summary>Anywhere.</summary>
public class EventAction_SpawnActor2 : SpawnActorAction
{
    /// <summary>
    /// World coordinates, used as they are, with no half cell added.
    /// </summary>
    public Vector3 Position;

    /// <summary>In degrees.</summary>
    public float RotationX, RotationY, RotationZ;
    /// <summary>
    /// With Display off the figure is placed but stays unseen until something such as
    /// EventAction_ToggleActor shows it.
    /// </summary>
    public bool GroundSnap = true, Display = true, Yuremono = true;

    protected override void Appear(TacticsUnitController actor)
    {
        (actor.Transform.Position, actor.Transform.Rotation, actor.CollideGround) = (Position, Angles.Euler(RotationX, RotationY, RotationZ), GroundSnap);
        actor.SetVisible(Display);
        // Only switching off is done here; otherwise the sway components keep the state they have.
        if (!Yuremono) EventAction_Yuremono.Switch(actor, false);
    }
}

/// <summary>In the middle of some motion, and perhaps with a way of running of its own.</summary>
public class EventAction_SpawnActorWithAnime : EventAction_SpawnActor2
{
    /// <summary>
    /// Adds no folder in front: a clip "run" is sought as "CHM/run", where Demo would give
    /// "Demo/CHM/run".
    /// </summary>
    public PREFIX_PATH Path = PREFIX_PATH.Default;
    public string m_AnimationName = "", m_RunAnimation = "";
    public AnimationData.AnimationTypes m_AnimeType;
    public bool m_Loop;

    /// <summary>
    /// Built once and kept, since LoadClip writes into it the Id that Play needs later. A new
    /// object on each call would have an empty Id, and a custom clip wouldn't start.
    /// </summary>
    private AnimationData Motion => field ??= new() { Type = m_AnimeType, Name = m_AnimationName, Path = Path, Loop = m_Loop };

    protected override IEnumerator LoadClips(TacticsUnitController actor)
    {
        yield return LoadClip(Motion);
        // Only begins the loading. The clip is registered under its bare name, by which Appear
        // asks for it.
        if (m_RunAnimation != "") actor.LoadRunAnimation(m_RunAnimation, PathOf(Path, m_RunAnimation));
    }

    protected override void Appear(TacticsUnitController actor)
    {
        // Places and shows the figure before the motion starts on it.
        base.Appear(actor);
        Motion.Play(actor);
        actor.SetRunAnimation(m_RunAnimation);
    }
}

public class EventAction_SpawnActorWithAnime2 : EventAction_SpawnActorWithAnime
{
    /// <summary>
    /// Runs after the base's field initialisers and so replaces their Default; clips then come from
    /// "Demo/CHM/".
    /// </summary>
    public EventAction_SpawnActorWithAnime2() => Path = PREFIX_PATH.Demo;
}

/// <summary>Changes something about a figure in one go.</summary>
public abstract class DressAction : ActorAction
{
    protected abstract void Dress(TacticsUnitController actor);

    /// <summary>
    /// Sealed, so that a subclass supplies just the change in Dress and can't forget to hand on to
    /// the next command.
    /// </summary>
    protected sealed override void OnActivate()
    {
        if (Actor is { } actor) Dress(actor);
        ActivateNext();
    }
}

/// <summary>
/// Keeps the FindActor lookup of ActorAction, where the LooksAction commands go by Named.
/// </summary>
public class EventAction_DestroyActor : DressAction
{
    protected override void Dress(TacticsUnitController actor) => GameUtility.DestroyGameObject(actor);
}

/// <summary>Changes the looks of a figure that the scene has a name for.</summary>
public abstract class LooksAction : DressAction
{
    /// <summary>
    /// An empty ActorID gives null, and Dress is then not called.
    /// </summary>
    protected override TacticsUnitController? Actor => Named;
}

public class EventAction_ToggleActor : LooksAction
{
    public ToggleTypes Type;

    /// <summary>
    /// Null unless Type is Summon and the effect was loaded.
    /// </summary>
    private GameObject? mSummonEffect;

    public enum ToggleTypes
    {
        Hide = 0,
        Show = 1,
        Summon = 2,
    }

    public override IEnumerator PreloadAssets() =>
        Type == ToggleTypes.Summon ? Load<GameObject>("Effects/eff_p_charsummon0", loaded => mSummonEffect = loaded, complain: true) : base.PreloadAssets();

    /// <summary>
    /// Summon counts as showing. A skipped scene gets the right visibility this way, without the
    /// effect.
    /// </summary>
    public override void GoToEndState() => Actor?.SetVisible(Type != ToggleTypes.Hide);

    protected override void Dress(TacticsUnitController actor)
    {
        GoToEndState();
        // Takes the place and heading that the figure has at this moment. Without a loaded effect
        // the figure still appears, just plainly.
        if (mSummonEffect) Objects.Copy(mSummonEffect!, actor.Transform.Position, actor.Transform.Rotation).RequireComponent<OneShotParticle>();
    }
}

/// <summary>Whether cloth and hair sway.</summary>
public class EventAction_Yuremono : LooksAction
{
    public bool EnableYuremono;

    /// <summary>
    /// Shared with EventAction_SpawnActor2. It reaches the sway components that the figure has now;
    /// one added later isn't affected.
    /// </summary>
    internal static void Switch(TacticsUnitController actor, bool on)
    {
        foreach (var sway in actor.AllInChildren<YuremonoInstance>()) sway.Enabled = on;
    }

    protected override void Dress(TacticsUnitController actor) => Switch(actor, EnableYuremono);
}

public class EventAction_SwitchGroundCollied : LooksAction
{
    public bool GroundSnap = true;

    /// <summary>
    /// Holds until something sets it again. EventAction_MoveActorWithAnime2 uses its own setting
    /// during a walk and puts this one back on arrival.
    /// </summary>
    protected override void Dress(TacticsUnitController actor) => actor.CollideGround = GroundSnap;
}

/// <summary>Gives a figure another way of running; no name gives it back its own.</summary>
public class EventAction_SetRunMode3 : DressAction
{
    public PREFIX_PATH Path;
    public string AnimationName = "";

    public override IEnumerator PreloadAssets()
    {
        // The figure must exist by the time this preloads, or no clip is loaded for it.
        if (AnimationName == "" || Actor is not { } actor) yield break;
        actor.LoadRunAnimation(AnimationName, PathOf(Path, AnimationName));
        while (actor.IsLoading) yield return null;
    }

    protected override void Dress(TacticsUnitController actor) => actor.SetRunAnimation(AnimationName);
}

/// <summary>Greys or tints a figure, or gives it another skin.</summary>
public class EventAction_SetActorMaterial : LooksAction
{
    /// <summary>
    /// While this is true, materialName isn't looked at.
    /// </summary>
    public bool allMaterials = true, changeTexture;

    /// <summary>Of the one that is meant.</summary>
    public string materialName = "";
    public Texture? texture;
    public ColorModes mode;
    public Color blendColor;

    public enum ColorModes
    {
        None = 0,
        Monochrome = 1,
        Blend = 2,
    }

    protected override void Dress(TacticsUnitController actor)
    {
        // The script gives the bare name: "body" picks the material called "body (Instance)".
        foreach (var material in actor.CharacterMaterials.Where(material => allMaterials || material.Name == materialName + " (Instance)"))
        {
            if (changeTexture) material.SetTexture("_MainTex", texture);
            // Both halves of each keyword pair are written every time, so a mode set by an earlier
            // command is undone. Blend, for instance, turns MONOCHROME_OFF and COLORBLEND_ON on
            // and the other two off; None leaves both OFF keywords on.
            material.SetKeyword("MONOCHROME_ON", mode == ColorModes.Monochrome);
            material.SetKeyword("MONOCHROME_OFF", mode != ColorModes.Monochrome);
            material.SetKeyword("COLORBLEND_ON", mode == ColorModes.Blend);
            material.SetKeyword("COLORBLEND_OFF", mode != ColorModes.Blend);
            if (mode == ColorModes.Blend) material.SetColor("_blendColor", blendColor);
        }
    }
}
