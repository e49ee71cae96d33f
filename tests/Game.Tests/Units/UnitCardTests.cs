/*
 * Checks TryConceptCard, which returns the difference a card would make to the status and leaves
 * the unit as it was. CC_DAWN gives 40 attack and CC_DUSK 60 defence, in full in the first slot
 * and by half in the second.
 */
namespace VIDA.Tests.Units;

public class UnitCardTests : UnitTest
{
    public UnitCardTests() => Json.ConceptCard = [Card("CC_DAWN", (ParamTypes.Atk, Add, 40)), Card("CC_DUSK", (ParamTypes.Def, Add, 60))];

    [Theory]
    [InlineData(0, -40, 60)] // instead of the one there
    [InlineData(1, 0, 30)] // beside it, where it counts for half
    public void Trying_a_card_tells_what_it_would_change(int slot, int attack, int defence)
    {
        var record = Record();
        // The empty second record leaves the second slot free.
        record.concept_cards = [new JSON_ConceptCard { iid = 5, iname = "CC_DAWN" }, new JSON_ConceptCard()];
        var unit = Read(record);
        var other = new ConceptCardData();
        other.Deserialize(new JSON_ConceptCard { iid = 6, iname = "CC_DUSK" });

        var change = unit.TryConceptCard(slot, other);

        Assert.Equal((attack, defence), (change.param.atk, change.param.def));
        // The unit still has its own 50 attack plus the 40 of the worn card; the trial wasn't
        // kept.
        Assert.Equal((90, 20), (unit.Status.param.atk, unit.Status.param.def));
        Assert.Equal(5, unit.MainConceptCard!.UniqueID);
        Assert.Null(unit.SubConceptCard);
    }

    [Fact]
    public void The_card_in_the_other_slot_changes_places()
    {
        var record = Record();
        record.concept_cards = [new JSON_ConceptCard { iid = 5, iname = "CC_DAWN" }, new JSON_ConceptCard { iid = 6, iname = "CC_DUSK" }];
        var unit = Read(record);

        // Before, the cards give 40 attack and 30 defence; after the exchange 20 and 60, hence -20
        // and 30.
        var change = unit.TryConceptCard(0, unit.SubConceptCard!);

        Assert.Equal((-20, 30), (change.param.atk, change.param.def)); // each counts for half in the second slot
    }

    private JSON_ConceptCardParam Card(string name, (ParamTypes, int, int) gives) => new()
    {
        iname = name, lvcap = 1, effects = [new JSON_ConceptCardEquipParam { statusup_skill = Passive(name, gives), is_decrease_eff = 1 }],
    };
}
