/*
 * Builds asset paths for portraits, job icons and equipment by joining a fixed folder to a name
 * from the params. Portraits take their name from NameOf, job icons from GetJobResourceID, and a
 * skin replaces both the job's and the unit's usual picture.
 */
namespace VIDA;

// Pictures of units and what they hold.
public static partial class AssetPath
{
    private const string JobResourceID_None = "none";
    public const string EquipmentDir = "Equipments/";

    public static string UnitIconSmall(UnitParam unit, string? jobName) => "Portraits/" + NameOf(unit, jobName);

    public static string UnitSkinIconSmall(UnitParam unit, ArtifactParam? skin, string? jobName) =>
        skin is null ? UnitIconSmall(unit, jobName) : $"Portraits/{unit.model}_{skin.asset}";

    public static string UnitIconMedium(UnitParam unit, string? jobName) => "PortraitsM/" + NameOf(unit, jobName);

    public static string UnitSkinIconMedium(UnitParam unit, ArtifactParam? skin, string? jobName) =>
        skin is null ? UnitIconMedium(unit, jobName) : $"PortraitsM/{unit.model}_{skin.asset}";

    public static string JobIconSmall(JobParam? job) => "JobIcon/" + GetJobResourceID(job);

    /// <summary>
    /// A unit without a current job gets "JobIcon/none".
    /// </summary>
    public static string UnitCurrentJobIconSmall(UnitData unit) => JobIconSmall(unit.CurrentJob?.Param);

    public static string JobEquipment(JobParam job) => EquipmentDir + job.wepmdl;

    public static string Artifacts(ArtifactParam artifact) => EquipmentDir + artifact.asset;

    /// <summary>
    /// The ac2d name goes first, and the model steps in when it is null or empty.
    /// </summary>
    private static string GetJobResourceID(JobParam? job) => job is null ? JobResourceID_None : string.IsNullOrEmpty(job.ac2d) ? job.model : job.ac2d;

    // Some jobs give everybody who has them the same picture.
    private static string NameOf(UnitParam unit, string? jobName)
    {
        var job = string.IsNullOrEmpty(jobName) ? null : GameManager.Instance.MasterParam.GetJobParam(jobName);
        // An empty job name, an unknown job and a job without a picture of its own end alike, with
        // the unit's model.
        return job is { unit_image.Length: > 0 } ? job.unit_image : unit.model;
    }
}
