/*
 * Collects the artifacts recommended for one unit in three lists and matches them against a given
 * pool. RecommendedArtifactList fills the job and unit lists through the properties, which hand
 * out the live lists and not copies. Both selecting methods go through Pick, where the order of
 * the lists is the priority.
 */
namespace VIDA;

/// <summary>What is recommended for one unit now.</summary>
public partial class RecommendArtifactParams
{
    private readonly List<ArtifactParam> mUnitJobArtifacts = new();
    private readonly List<ArtifactParam> mUnitArtifacts = new();
    private readonly List<ArtifactParam> mAbilityArtifacts = new();

    public List<ArtifactParam> UnitJobArtifacts => mUnitJobArtifacts;
    public List<ArtifactParam> UnitArtifacts => mUnitArtifacts;
    public List<ArtifactParam> AbilityArtifacts => mAbilityArtifacts;

    /// <summary>Weapons first, then armour, then accessories.</summary>
    public List<ArtifactParam> GetAll() =>
    [
        .. mUnitJobArtifacts.Concat(mUnitArtifacts).Concat(mAbilityArtifacts).Distinct()
            .Where(static param => param.type != ArtifactTypes.None).OrderBy(static param => param.type),
    ];

    /// <summary>What is recommended for the job goes before what is for the unit.</summary>
    public List<ArtifactData> GetRecommendArtifacts(List<ArtifactData> pool, ArtifactTypes type, int num) => Pick(pool, type, num, mUnitJobArtifacts, mUnitArtifacts);

    public List<ArtifactData> GetMasterAbilityArtifacts(List<ArtifactData> pool, ArtifactTypes type, int num) => Pick(pool, type, num, mAbilityArtifacts);

    /// <summary>
    /// Walks the lists in order and the pool within each, then keeps the first artifact per param
    /// before cutting at num. With lists [A] and [B, A], pool [B1, A1, A2] and num 2, the result is
    /// A1, B1.
    /// </summary>
    private static List<ArtifactData> Pick(List<ArtifactData> pool, ArtifactTypes type, int num, params List<ArtifactParam>[] lists) =>
    [
        .. lists.SelectMany(list => pool.Where(artifact => artifact.ArtifactParam!.type == type && list.Contains(artifact.ArtifactParam)))
            .DistinctBy(static artifact => artifact.ArtifactParam).Take(num),
    ];
}
