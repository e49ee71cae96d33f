/*
 * Builds a character from parts when the event starts, puts it in its place and destroys it when
 * the event ends. OnStart runs Generate, which composes the model, gives it its players, equipment
 * and light, and calls SetupLocation; OnTick then makes the face follow AnimDef. The
 * GeneratedCharacter component is fetched on first use, through the property that also sets its
 * glow colour and listens for its destruction.
 */
namespace VIDA;

/// <summary>Brings another character onto the stage for a while.</summary>
public class CharacterGenerator : AnimEventWithTarget
{
    public const string WpnPath = "Equipments/";
    public const string BodyTexturePath = "CH/BODYTEX/";

    public bool Attach;

    /// <summary>A character and a job whose hair colours the model takes, with a comma between.</summary>
    public string UnitID = "";
    public GameObject? Body;
    public Texture? BodyTexture;
    public GameObject? BodyAttachment;
    public GameObject? HeadAttachment;
    public GameObject? Head;
    public GameObject? Hair;
    public EquipmentSet? Equip;
    public string BodyName = "";
    public string BodyTextureName = "";
    public string BodyAttachmentName = "";
    public string HeadName = "";
    public string HairName = "";
    public string HeadAttachmentName = "";
    public string WeaponName = "";
    public bool DisableHeadAttachment;
    public bool DisableBodyAttachment;
    public AnimDef? AnimDef;
    public bool LimLight;
    public EUnitSide UnitSide = EUnitSide.Neutral;

    private GameObject? mCharacterObject;
    private FaceAnimation? mFaceAnimation;
    private GeneratedCharacter? mGeneratedCharacter;
    /// <summary>
    /// Holds what the last Follow returned; if true, the next tick calls GoOnAlone before it
    /// follows again.
    /// </summary>
    private bool mPlayingFaceAnimation;

    protected override bool MayFollowCamera => true;

    public GameObject? CharacterObject => mCharacterObject.OrNull();

    public AnimDef? SetAnimDef { set => AnimDef = value; }

    /// <summary>
    /// Gives null until the character object exists. Once the component reports its destruction the
    /// kept reference is dropped.
    /// </summary>
    public GeneratedCharacter? GeneratedCharacter
    {
        get
        {
            if (mGeneratedCharacter || !mCharacterObject) return mGeneratedCharacter.OrNull();
            mGeneratedCharacter = mCharacterObject!.RequireComponent<GeneratedCharacter>();
            var settings = GameSettings.Instance;
            mGeneratedCharacter.SetVesselColor(UnitSide == EUnitSide.Enemy ? settings.Character_EnemyGlowColor : settings.Character_PlayerGlowColor);
            mGeneratedCharacter.mDestroyCharacter += GeneratedCharacterDestroyed;
            return mGeneratedCharacter;
        }
    }

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        Generate(go);
    }

    public override void OnTick(GameObject go, float ratio)
    {
        if (!mFaceAnimation.Exists() || !AnimDef.Exists()) return;
        if (mPlayingFaceAnimation) mFaceAnimation.GoOnAlone();
        // Turns the ratio back into time since the start: an event from 2 to 5 at ratio 0.5 asks
        // for 1.5.
        mPlayingFaceAnimation = mFaceAnimation.Follow(AnimDef, (End - Start) * ratio);
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        DestroyCharactr();
    }

    public void GeneratedCharacterDestroyed() => mGeneratedCharacter = null;

    /// <summary>
    /// A new AnimDef reaches the face on the next tick, but the body's player keeps its old default
    /// until this is called.
    /// </summary>
    public void ResetAnimDef()
    {
        if (mCharacterObject.OrNull()?.Get<AnimationPlayer>() is { } player) player.DefaultAnim = AnimDef;
    }

    public void SetAnimation(float time)
    {
        // The clip is sampled from the event's start: with Start 2, a time of 3.5 samples it at
        // 1.5.
        if (AnimDef.OrNull()?.animation.OrNull() is { } clip && mCharacterObject) clip.Sample(mCharacterObject!, time - Start);
    }

    private void Generate(GameObject go)
    {
        mGeneratedCharacter = null;
        // A character that still lives is kept, so a second start does not build another.
        if (mCharacterObject) return;
        CharacterDB.Job? job = null;
        if (UnitID.Length > 0)
        {
            // An ID without a comma stops the whole generation, while an empty one goes on without
            // a job. Anything after a second comma is ignored.
            if (UnitID.Split(',') is not [var character, var jobID, ..]) return;
            job = CharacterDB.ReserveCharacter(character).Jobs.Find(entry => entry.JobID == jobID);
        }
        // Without a job both hair colours fall back to black.
        var composer = new CharacterComposer
        {
            Body = Body,
            BodyTexture = BodyTexture,
            Head = Head,
            Hair = Hair,
            BodyAttachment = DisableBodyAttachment ? null : BodyAttachment,
            HeadAttachment = DisableHeadAttachment ? null : HeadAttachment,
            HairColor0 = job?.HairColor0 ?? new(0, 0, 0),
            HairColor1 = job?.HairColor1 ?? new(0, 0, 0),
        };
        mCharacterObject = composer.Compose(Vector3.Zero, Quaternion.Identity);
        if (!mCharacterObject.Exists()) return;
        mCharacterObject.RequireComponent<ClipPlayer>();
        mCharacterObject.Add<AnimationPlayer>().DefaultAnim = AnimDef;
        if (Equip) GeneratedCharacter?.SetEquip(Equip);
        GeneratedCharacter?.SetLim(LimLight);
        SetupLocation(go, mCharacterObject);
        // Keep this behind the setup above, so that whatever begins with activation finds
        // equipment, light and place set.
        mCharacterObject.SetActive(true);

        // The clip may be stopped before the event ends.
        if (End > Start + ParticleGenerator.LeastSpan) mCharacterObject.RequireComponent<DestructTimer>().Timer = End - Start;
    }

    private void SetupLocation(GameObject go, GameObject character)
    {
        mFaceAnimation = character.InChildren<FaceAnimation>();
        CalcPosition(go, character, out var position, out var rotation);
        character.Transform.LocalPosition = position;
        character.Transform.LocalRotation = rotation;
        // The product is negative when the clip's object is mirrored on X or Z but not on both. A
        // scale of (-1, 1, 1) flips the character too; (-1, 1, -1) is only a half turn and does
        // not.
        if (go.Transform.WorldScale is { } scale && scale.X * scale.Z < 0) character.Transform.LocalScale *= new Vector3(1, 1, -1);
        if (Attach && BoneName.Length > 0 && FindReference(go) is { } bone) character.Transform.SetParent(bone);
    }

    private void DestroyCharactr()
    {
        mGeneratedCharacter = null;
        Objects.DestroyNow(mCharacterObject);
        // Clearing the reference lets the next start build a new character.
        mCharacterObject = null;
    }
}
