/*
 * Holds one recommendation row, filled by Deserialize, and decides through CheckRecommendedForUnit
 * whether it fits a unit and its current job.
 */
namespace VIDA;

public partial class RecommendedArtifactParam
{
    private string m_UnitIname;
    private string m_JobIname;
    private List<string> m_ArtifactInames = new();

    public string UnitIname => m_UnitIname;
    public string JobIname => m_JobIname; // empty: whatever the job

    /// <summary>
    /// Builds a new array per call, so changing it does not touch the row.
    /// </summary>
    public string[] ArtifactInames => [.. m_ArtifactInames];

    public void Deserialize(JSON_RecommendedArtifactParam? json)
    {
        if (json == null) return;
        m_UnitIname = json.unit_iname;
        m_JobIname = json.job_iname;
        string[] inames = [json.arti1_iname, json.arti2_iname, json.arti3_iname];
        m_ArtifactInames = [.. inames.Where(iname => !string.IsNullOrEmpty(iname))];
    }

    /// <summary>
    /// A row without a unit fits nobody; one that names a job fails for a unit without a current
    /// job.
    /// </summary>
    public bool CheckRecommendedForUnit(UnitData unit) =>
        !string.IsNullOrEmpty(m_UnitIname) && m_UnitIname == unit.UnitParam.iname &&
        (string.IsNullOrEmpty(m_JobIname) || m_JobIname == unit.CurrentJob?.Param.iname);
}
