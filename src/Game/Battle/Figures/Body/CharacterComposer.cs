/*
 * Loads the parts of a character and builds a figure from them. LoadImmediately looks the
 * character up in CharacterDB and fills the fields, or falls back to a placeholder body; Compose
 * then copies the body into the world and hangs head, hair and head attachment on its head bone.
 * As this is a struct, load and compose on the same variable, since a copy made earlier doesn't
 * see the loaded parts.
 */
namespace VIDA;

/// <summary>Puts a character together from its parts.</summary>
public struct CharacterComposer
{
    private const string HeadBone = "Bip001 Head";

    public GameObject? Body;
    public GameObject? BodyAttachment;
    public Texture? BodyTexture;
    public GameObject? Head;
    public GameObject? HeadAttachment;
    public GameObject? Hair;
    public Color32 HairColor0;
    public Color32 HairColor1;

    public readonly bool IsValid => Body;

    /// <summary>The finished character, or nothing without a body.</summary>
    public readonly GameObject? Compose(Vector3 position, Quaternion rotation)
    {
        if (!Body) return null;
        // The body's own local rotation applies first, then the requested one, so a turn built
        // into the asset is kept.
        var made = Objects.Copy(Body!, position, rotation * Body!.Transform.LocalRotation);
        // A new material takes the texture, so the one shared with the body asset stays unchanged.
        if (BodyTexture && made.InChildren<SkinnedMeshRenderer>() is { SharedMaterial: { } cloth } skin)
            skin.SharedMaterial = new Material(cloth) { MainTexture = BodyTexture };
        // Without a head bone the figure is returned as a body alone.
        if (GameUtility.findChildRecursively(made.Transform, HeadBone) is not { } bone) return made;
        if (Head) Objects.Copy(Head!, bone);
        if (Hair) Dye(Objects.Copy(Hair!, bone));
        if (HeadAttachment) Objects.Copy(HeadAttachment!, bone);
        return made;
    }

    /// <summary>Takes all parts at once. Who can't be made becomes a body that stands for nobody.</summary>
    public void LoadImmediately(string characterID, ESex sex, string? jobID)
    {
        if (CharacterDB.FindCharacter(characterID) is { } character && LoadParts(character, sex, jobID)) return;
        // LoadParts may have stopped halfway, so parts already taken are cleared lest they end up
        // on the placeholder.
        Body = AssetManager.Load<GameObject>("Units/NULL");
        BodyAttachment = Head = HeadAttachment = Hair = null;
        BodyTexture = null;
    }

    private bool LoadParts(CharacterDB.Character character, ESex sex, string? jobID)
    {
        int index = character.IndexOfJob(jobID ?? "");
        if (index < 0)
        {
            // No job asked for and none found means failure. A job that is asked for but not
            // listed gives a plain body instead, named by the sex prefix and the character's ID.
            if (string.IsNullOrEmpty(jobID)) return false;
            string name = sex.ToPrefix() + character.CharacterID;
            return Take("Units/", name, ref Body);
        }
        var job = character.Jobs[index];
        // The chain stops at the first part that fails. Only the body needs a name; the hair
        // colours are set once everything has loaded.
        if (string.IsNullOrEmpty(job.BodyName) || !Take(CharacterDB.BodyPath, job.BodyName, ref Body) ||
            !Take(CharacterDB.BodyTexturePath, job.BodyTextureName, ref BodyTexture) ||
            !Take(CharacterDB.BodyAttachmentPath, job.BodyAttachmentName, ref BodyAttachment) ||
            !Take(CharacterDB.HeadPath, job.HeadName, ref Head) || !Take(CharacterDB.HairPath, job.HairName, ref Hair) ||
            !Take(CharacterDB.HeadAttachmentPath, job.HeadAttachmentName, ref HeadAttachment)) return false;
        (HairColor0, HairColor1) = (job.HairColor0, job.HairColor1);
        return true;
    }

    /// <summary>
    /// An empty name counts as success and leaves the part as it was; only a named asset that
    /// doesn't load is a failure.
    /// </summary>
    private static bool Take<T>(string folder, string? name, ref T? part) where T : EngineObject
    {
        if (string.IsNullOrEmpty(name)) return true;
        part = AssetManager.Load<T>(folder + name);
        if (part) return true;
        DebugUtility.LogError("Failed to load " + name);
        return false;
    }

    /// <summary>
    /// Each renderer gets a material of its own, so characters sharing a hair asset can differ in
    /// colour.
    /// </summary>
    private readonly void Dye(GameObject hair)
    {
        foreach (var renderer in hair.AllInChildren<Renderer>())
        {
            if (renderer is not (MeshRenderer or SkinnedMeshRenderer) || renderer.SharedMaterial is not { } plain) continue;
            var dyed = new Material(plain);
            dyed.SetColor("_hairColor0", HairColor0);
            dyed.SetColor("_hairColor1", HairColor1);
            renderer.SharedMaterial = dyed;
        }
    }
}
