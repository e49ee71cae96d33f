/*
 * Sets up two abilities, an artifact that teaches the first, and a rule that turns the first into
 * the second while the artifact is equipped. It then asks ArtifactDetailWindow.CreateViewData for
 * the artifact's rows and folds the single row into a short text to compare.
 */
namespace VIDA.Tests.Units;

public class ArtifactDetailTests : UnitTest
{
    [Theory]
    [InlineData(0, "AB_EDGE locked")]
    [InlineData(1, "AB_EDGE replaced, AB_APRON")]
    public void Only_what_an_artifact_has_learnt_turns_into_something_else(int rarity, string expected)
    {
        Json.Ability = [.. ((string[])["AB_EDGE", "AB_APRON"]).Select(static iname => new JSON_AbilityParam { iname = iname, name = iname, cap = 1, skl1 = "SK_CUT", lv1 = 1 })];
        Json.Artifact =
        [
            new JSON_ArtifactParam
            {
                // The entry in abrares ties AB_EDGE to rarity 1, so an artifact of rarity 0 hasn't
                // learnt it yet and one of rarity 1 has.
                iname = "AF_TROWEL", name = "AF_TROWEL", type = (int)ArtifactTypes.Arms, rmax = 4,
                abils = ["AB_EDGE"], abshows = [1], ablvs = [0], abrares = [1], abconds = [""],
            },
        ];
        Json.SkillAbilityDerive =
        [
            new JSON_SkillAbilityDeriveParam
            {
                iname = "SAD", trig_type_1 = (int)ESkillAbilityDeriveConds.EquipArtifact, trig_iname_1 = "AF_TROWEL", base_abils = ["AB_EDGE"], derive_abils = ["AB_APRON"],
            },
        ];
        var unit = Read(Record());
        var trowel = new ArtifactData();
        trowel.Deserialize(new Json_Artifact { iid = 1, iname = "AF_TROWEL", rare = rarity });
        // The derived abilities are looked up by the kind of artifact, whatever its rarity, so it
        // is left to the view to hold them back while the base is locked.
        var derived = unit.GetSkillAbilityDeriveData(unit.CurrentJob, ArtifactTypes.Arms, trowel.ArtifactParam)!.GetAvailableAbilityDeriveParams();

        var view = Assert.Single(ArtifactDetailWindow.CreateViewData(trowel.ArtifactParam!, trowel, unit, derived));

        // A base ability that is neither locked nor enabled is one that a derived ability has
        // replaced.
        string state = view.isLockedBaseAbility ? " locked" : view.isEnableBaseAbility ? "" : " replaced";
        Assert.Equal(expected, string.Join(", ", [view.baseAbility!.iname + state, .. (view.deriveAbilities ?? []).Select(static other => other.ability!.iname)]));
    }
}
