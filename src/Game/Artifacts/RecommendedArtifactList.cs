/*
 * Groups the recommendation rows by unit and answers which of them fit a unit. Deserialize builds
 * the table; until it has run with rows, lookups give an empty list. The second
 * GetRecommendedArtifacts starts from the rows the first one finds and turns their names into
 * master records, split by whether the row names a job.
 */
namespace VIDA;

/// <summary>Artifacts that designers recommend for a unit, by unit.</summary>
public partial class RecommendedArtifactList
{
    private Dictionary<string, List<RecommendedArtifactParam>>? mRecommendedArtifacts;

    public void Deserialize(JSON_RecommendedArtifactParam[]? json)
    {
        // An empty answer leaves the earlier table standing, while a filled one replaces it whole.
        if (json is not { Length: > 0 }) return;
        mRecommendedArtifacts = new Dictionary<string, List<RecommendedArtifactParam>>();
        foreach (var row in json)
        {
            var param = new RecommendedArtifactParam();
            param.Deserialize(row);
            if (!mRecommendedArtifacts.TryGetValue(param.UnitIname, out var list))
                mRecommendedArtifacts[param.UnitIname] = list = [];
            list.Add(param);
        }
    }

    public List<RecommendedArtifactParam> GetRecommendedArtifacts(UnitData unit) =>
        mRecommendedArtifacts?.GetValueOrDefault(unit.UnitParam.iname)?.FindAll(param => param.CheckRecommendedForUnit(unit)) ?? [];

    /// <summary>The same as master records, those for the unit's job apart.</summary>
    public RecommendArtifactParams GetRecommendedArtifacts(UnitData unit, MasterParam master)
    {
        var result = new RecommendArtifactParams();
        foreach (var param in GetRecommendedArtifacts(unit))
        {
            var list = string.IsNullOrEmpty(param.JobIname) ? result.UnitArtifacts : result.UnitJobArtifacts;
            // Repeats are checked within one list, so an artifact can be in both the job and the
            // unit list. Names without a master record are skipped.
            foreach (string iname in param.ArtifactInames)
                if (!list.Exists(artifact => artifact.iname == iname) && master.GetArtifactParam(iname) is { } found)
                    list.Add(found);
        }
        return result;
    }
}
