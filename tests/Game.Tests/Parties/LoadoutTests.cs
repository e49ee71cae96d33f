namespace VIDA.Tests.Units;

public class LoadoutTests : UnitTest
{
    private const eOverWritePartyType Arena = eOverWritePartyType.Arena;

    [Fact]
    public void A_loadout_changes_a_copy_only()
    {
        Give(Loadout(7, artifact: 1));
        var owned = Player.FindUnitDataByUniqueID(7)!;

        var copy = UnitOverWriteUtility.Apply(owned, Arena)!;

        Assert.Equal((50, 100), (owned.Status.param.atk, copy.Status.param.atk));
        Assert.True(copy.TempFlags.HasFlag(UnitData.TemporaryFlags.TemporaryUnitData));
        Assert.Same(owned, UnitOverWriteUtility.Apply(owned, eOverWritePartyType.ArenaDef)); // it has none there
    }

    [Fact]
    public void An_artifact_moves_from_one_loadout_to_another()
    {
        Give(Loadout(7, artifact: 1), Loadout(8, artifact: 0));
        var ring = Player.FindArtifactByUniqueID(1)!;
        Assert.Equal(7, UnitOverWriteUtility.GetOwner(ring, Arena)!.UniqueID);

        UnitOverWriteUtility.SetTempArtifact(Arena, 8, [0, 1, 0]);

        Assert.Equal(8, UnitOverWriteUtility.GetEquipedUnitId(ring, Arena));
        Assert.Equal(50, UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(7), Arena)!.Status.param.atk);
    }

    [Theory]
    [InlineData(5, 6, true)]
    [InlineData(6, 5, false)]
    public void A_leader_keeps_the_skill_of_the_main_card_beside_another_second_card(long main, long second, bool keeps)
    {
        Json.ConceptCard = [new JSON_ConceptCardParam { iname = "CC_DAWN", lvcap = 1 }, new JSON_ConceptCardParam { iname = "CC_DUSK", lvcap = 1 }];
        var loadout = Loadout(7, artifact: 0);
        loadout.concept_cards = [new JSON_ConceptCard { iid = 5, iname = "CC_DAWN", leaderskill = 1 }, new JSON_ConceptCard()];
        Give(loadout);
        Player.Deserialize([new JSON_ConceptCard { iid = 5, iname = "CC_DAWN" }, new JSON_ConceptCard { iid = 6, iname = "CC_DUSK" }]);

        UnitOverWriteUtility.SetTempConceptCard(Arena, 7, [main, second]);

        Assert.Equal(keeps, UnitOverWriteUtility.MayLeadWithCard(7, Arena));
    }

    [Theory]
    [InlineData("col", eOverWritePartyType.Arena)]
    [InlineData("COL", eOverWritePartyType.None)]
    [InlineData("support0", eOverWritePartyType.Support_Favorite)]
    [InlineData(null, eOverWritePartyType.None)]
    public void Kinds_of_loadouts_have_names(string? name, eOverWritePartyType type) =>
        Assert.Equal(type, UnitOverWriteUtility.String2OverWritePartyType(name));

    private static JSON_UnitOverWriteData Loadout(long unit, long artifact) => new() { unit_iid = unit, job_iid = 70, artifacts = [artifact, 0, 0] };

    private void Give(params JSON_UnitOverWriteData[] loadouts)
    {
        Artifact("AF_RING", Passive("RING", (ParamTypes.Atk, Add, 50)));
        LoadMaster();
        var second = Record();
        second.iid = 8;
        Player.Deserialize([Record(), second]);
        Player.Deserialize([new Json_Artifact { iid = 1, iname = "AF_RING" }]);
        Player.Deserialize([new JSON_PartyOverWrite { ptype = "col", unit_ow = loadouts }]);
    }
}
