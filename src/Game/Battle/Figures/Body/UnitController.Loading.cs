/*
 * Builds the model over several frames. Start picks the character and the clothes, then AsyncSetup
 * loads the parts, composes them, lets TakeModel hang the result under the unit and AsyncEquip
 * fill its hands, and gathers the materials last. mNumLoadRequests counts what is under way:
 * IsLoading stays true while it is above 0, and LoadAddModels refuses to begin until it is back at
 * 0. A model made later becomes the current one, while the lists keep the earlier ones.
 */
using System.Collections;

namespace VIDA;

// How the model comes together.
public partial class UnitController
{
    /// <summary>
    /// False until a setup has begun or failed in Start, so a figure whose Start has not run yet
    /// still counts as loading.
    /// </summary>
    private bool mSetupStarted;
    private int mNumLoadRequests;

    /// <summary>Something that the figure needs is on its way; loads of its users count too.</summary>
    public override bool IsLoading => !mSetupStarted || mNumLoadRequests >= 1 || base.IsLoading;

    public void AddLoadThreadCount() => mNumLoadRequests++;

    public void RemoveLoadThreadCount()
    {
        // One call too many is logged and the count goes back to 0; a negative count would swallow
        // the next request.
        if (--mNumLoadRequests >= 0) return;
        DebugUtility.LogError("Invalid load request count");
        mNumLoadRequests = 0;
    }

    /// <summary>Loads a clip of this character, or of this character in its job.</summary>
    public void LoadUnitAnimationAsync(string id, string animationName, bool addJobName, bool is_collabo_skill = false)
    {
        // With prefix "abc", job resource "sword" and clip "run", the name is "abc_sword_run", or
        // "abc_run" without the job. A collabo skill replaces the character's prefix with a common
        // one.
        string prefix = is_collabo_skill ? COLLABO_SKILL_ASSET_PREFIX : mCharacterData?.AssetPrefix ?? "";
        LoadAnimationAsync(id, CharacterAnimationDir + prefix + "_" + (addJobName ? mJobResourceID + "_" : "") + animationName);
    }

    public void LoadUnitCommonAnimAsync(string id, string animationName, SkillParam skill) =>
        LoadCommonAnimationAsync(id, CharacterAnimationDir + mCharacterData?.AssetPrefix + "_" + animationName, skill);

    /// <summary>Makes the model of another job too. Only one is made at a time.</summary>
    public bool LoadAddModels(int job_index)
    {
        if (mNumLoadRequests >= 1) return false;
        if (CharacterDB.FindCharacter(mCharacterID) is not { } character)
        {
            DebugUtility.LogError("Unknown character '" + mCharacterID + "'");
            return false;
        }
        // As uint a negative index becomes huge, so this one comparison refuses -1 as well as an
        // index past the end.
        if ((uint)job_index >= (uint)character.Jobs.Count) return false;
        StartTask(AsyncSetup(character, job_index));
        return true;
    }

    protected override void Start()
    {
        base.Start();
        mCharacterDataLists.Clear();
        mUnitObjectLists.Clear();
        mCharacterSettingsLists.Clear();
        mFaceAnimationLists.Clear();
        if (CharacterDB.FindCharacter(mCharacterID) is not { Jobs.Count: > 0 } character)
        {
            DebugUtility.LogError("Unknown character '" + mCharacterID + "'");
            SetLoadError();
            mSetupStarted = true; // there is nothing to wait for
            return;
        }
        // "none" stands in if there is no job, if the job is unknown or if it names no model.
        mJobResourceID = mJobID.Length == 0 ? "none" : GameManager.Instance.MasterParam.FindJobParam(mJobID)?.model ?? "none";
        string clothes = SkinOf(mUnitData) is { Length: > 0 } skin ? skin : mJobResourceID;
        // A selected skin goes before the job's clothes. If neither is found, a negative index
        // becomes 0, the first entry, which exists because the pattern above asked for at least
        // one job.
        StartTask(AsyncSetup(character, Math.Max(character.IndexOfJob(clothes), 0)));
    }

    private string? SkinOf(UnitData? unit) =>
        unit?.Jobs is { } jobs ? unit.GetSelectedSkin(Array.FindIndex(jobs, job => job?.Param?.iname == mJobID))?.asset : null;

    /// <summary>
    /// The count raised at the top must go down again on every way out, or IsLoading never ends;
    /// both the failure branch and the end do so.
    /// </summary>
    private IEnumerator AsyncSetup(CharacterDB.Character character, int jobIndex)
    {
        AddLoadThreadCount();
        mSetupStarted = true;
        var job = mCharacterData = character.Jobs[jobIndex];
        mCharacterDataLists.Add(job);
        // All requests are made before the first wait, so the parts load side by side. A part
        // without a name is null, is not waited for, and reaches the composer as null.
        LoadRequest?[] parts =
        [
            Request<GameObject>(CharacterDB.BodyPath, job.BodyName), Request<Texture>(CharacterDB.BodyTexturePath, job.BodyTextureName),
            Request<GameObject>(CharacterDB.BodyAttachmentPath, job.BodyAttachmentName), Request<GameObject>(CharacterDB.HeadPath, job.HeadName),
            Request<GameObject>(CharacterDB.HairPath, job.HairName), Request<GameObject>(CharacterDB.HeadAttachmentPath, job.HeadAttachmentName),
        ];
        foreach (var part in parts)
            while (part is { isDone: false }) yield return null;
        var composer = new CharacterComposer
        {
            Body = parts[0]?.asset as GameObject,
            BodyTexture = parts[1]?.asset as Texture,
            BodyAttachment = parts[2]?.asset as GameObject,
            Head = parts[3]?.asset as GameObject,
            Hair = parts[4]?.asset as GameObject,
            HeadAttachment = parts[5]?.asset as GameObject,
            HairColor0 = job.HairColor0,
            HairColor1 = job.HairColor1,
        };
        if (composer.Compose(Vector3.Zero, Quaternion.Identity) is not { } model)
        {
            DebugUtility.LogError("Failed to create character " + character.CharacterID + "@" + job.JobID);
            SetLoadError();
            RemoveLoadThreadCount();
            yield break;
        }
        TakeModel(model);
        if (LoadEquipments && mJobID.Length > 0 && Rig is { } rig) yield return AsyncEquip(model, rig);
        ActivateRidingModelByJob();
        PostSetup();
        // TakeModel put the figure on the hidden layer, so it shows only now that body and hands
        // are complete.
        if (!KeepUnitHidden) GameUtility.SetLayer(this, GameUtility.LayerCH, true);
        // Comes after the equipment, so that the search can find the materials of held things too.
        FindCharacterMaterials();
        RemoveLoadThreadCount();
    }

    private static LoadRequest? Request<T>(string folder, string? name) where T : EngineObject =>
        string.IsNullOrEmpty(name) ? null : AssetManager.LoadAsync<T>(folder + name);

    private void TakeModel(GameObject model)
    {
        GameUtility.Reparent(model.Transform, Transform);
        mUnitObject = model;
        mUnitObjectLists.Add(model);
        SetAnimationComponent(model.RequireComponent<ClipPlayer>());
        mFaceAnimationLists.Add(mFaceAnimation = model.InChildren<FaceAnimation>());
        // Hides the figure while its hands are still being filled; AsyncSetup shows it at the end
        // unless KeepUnitHidden is set.
        GameUtility.SetLayer(this, GameUtility.LayerHidden, true);
        mCharacterSettingsLists.Add(mCharacterSettings = model.Get<CharacterSettings>());
        if (Rig is { } rig) RootMotionBoneName = rig.RootBoneName;
    }

    /// <summary>
    /// Loads up to two sets, the one of the weapon that the unit wears and the one of its job, and
    /// lets each place choose between them.
    /// </summary>
    private IEnumerator AsyncEquip(GameObject model, RigSetup rig)
    {
        var master = GameManager.Instance.MasterParam;
        var jobParam = master.GetJobParam(mJobID);
        // If the unit has no entry for this job, the weapon comes from its current job.
        var job = mUnitData?.Jobs?.FirstOrDefault(entry => entry?.Param?.iname == mJobID) ?? mUnitData?.CurrentJob;
        EquipmentSet? weapon = null, own = null;
        if (ArmsOf(job) is { } arms)
        {
            var request = GameUtility.LoadResourceAsyncChecked<EquipmentSet>(AssetPath.Artifacts(arms));
            while (request is { isDone: false }) yield return null;
            weapon = request?.asset as EquipmentSet;
        }
        if (jobParam is { artifact.Length: > 0 })
        {
            // Some hold something else than others of their job. A job without a weapon of its own may have at least the looks of one.
            string[] paths = [AssetPath.EquipmentDir + mCharacterData?.ToolName, master.GetArtifactParam(jobParam.artifact) is { } first ? AssetPath.Artifacts(first) : "", AssetPath.JobEquipment(jobParam)];
            foreach (string path in paths)
            {
                // The first set that loads wins, in the order of the paths. A path no longer than
                // the folder holds no name: an empty ToolName leaves just the folder, and a
                // missing artifact leaves "".
                if (own || path.Length <= AssetPath.EquipmentDir.Length) continue;
                var request = GameUtility.LoadResourceAsyncChecked<EquipmentSet>(path);
                while (request is { isDone: false }) yield return null;
                own = request?.asset as EquipmentSet;
            }
        }
        // One of the two sets is enough. Without both, only the equipping ends; AsyncSetup goes on
        // and shows the model with nothing new in its hands.
        if (!weapon && !own)
        {
            SetLoadError();
            DebugUtility.LogError("not found EquipmentSet! " + (jobParam is null ? "" : AssetPath.JobEquipment(jobParam)));
            yield break;
        }
        for (int i = 0; i < mEquipments.Length; i++)
        {
            var place = (EquipmentSet.EquipmentPlace)i;
            var set = EquipmentSet.Choose(weapon, own, place);
            var thing = mEquipments[i];
            // Attach leaves Current as it is when it has nothing to hang, so a thing of an earlier
            // model would otherwise stay in this place.
            thing.Current = null;
            thing.Attach(model, rig, set, place, GameUtility.LayerHidden);
            thing.Default = thing.Current;
            // Whether hands look empty is up to the job, whatever weapon they hold.
            var says = place == EquipmentSet.EquipmentPlace.TERTIARY ? set : own;
            if (says.OrNull()?.Of(place).Hidden == true) thing.SetActive(false);
        }
    }

    /// <summary>
    /// Null unless the artifact in the slot for arms is itself of that type.
    /// </summary>
    private protected static ArtifactParam? ArmsOf(JobData? job) =>
        job?.ArtifactDatas.ElementAtOrDefault(JobData.GetArtifactSlotIndex(ArtifactTypes.Arms))?.ArtifactParam is { type: ArtifactTypes.Arms } arms ? arms : null;
}
