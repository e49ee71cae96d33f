/*
 * Checks a unit that has something of every kind: an ability, an artifact, a concept card, a rune
 * and opened doors. The constructor puts their definitions into the master data and Rich writes
 * the matching player record. One test adds up what they give, the other copies the unit and
 * changes the copy.
 */
namespace VIDA.Tests.Units;

public class UnitCopyTests : UnitTest
{
    public UnitCopyTests()
    {
        Artifact("AF_RING", Passive("RING", (ParamTypes.Atk, Add, 50)));
        Json.Ability = [new JSON_AbilityParam { iname = "AB_GUARD", name = "Guard", cap = 5, skl1 = Passive("GUARD", (ParamTypes.Def, Add, 10)), lv1 = 1 }];
        Json.ConceptCard = [new JSON_ConceptCardParam { iname = "CC_DAWN", rare = 2, lvcap = 10 }];
        Json.Rune = [new JSON_RuneParam { iname = "RN_SUN", item_iname = "IT_RUNE", slot = 1, base_state = "RL_ATK" }];
        Json.RuneLotteryBaseState =
        [
            new JSON_RuneLotteryBaseState
            {
                iname = "RL_ATK", type = (int)ParamTypes.Atk, calc = Add, lottery = [new JSON_RuneLottery { min = 1, max = 9 }], enh_param = [2, 4],
            },
        ];
        Json.Tobira = [new JSON_TobiraParam { unit_iname = "UN_ROVAN", enable = 1, category = 1, skill_iname = Passive("DOOR", (ParamTypes.Mag, Add, 8)) }];
    }

    [Fact]
    public void All_that_the_unit_has_counts()
    {
        var status = Read(Rich()).Status.param; // level 6 of 51: a tenth of the growth

        // At a tenth of the growth, attack is 50 + 200 / 10 = 70 before the ring gives 50 and the
        // rune 6.
        Assert.Equal(70 + 50 + 6, status.atk); // ring and rune
        Assert.Equal(28 + 10, status.def); // ability
        Assert.Equal(8, status.mag); // door
    }

    [Fact]
    public void A_copy_equals_its_source_and_shares_nothing()
    {
        var source = Read(Rich());
        var copy = new UnitData();
        copy.Setup(source);

        // The first comparison covers what is saved, the next one a value that is calculated from
        // it.
        Assert.Equal(source.Serialize(), copy.Serialize());
        Assert.Equal(source.Status.param.atk, copy.Status.param.atk);
        // Changes the copy in two nested places, an ability slot and the array of cards. If either
        // were shared, the source would lose its ability 9 or its main card.
        copy.CurrentJob!.SetAbilitySlot(1, null);
        copy.ConceptCards[0] = null;
        Assert.Equal(9, source.CurrentJob!.AbilitySlots[1]);
        Assert.NotNull(source.MainConceptCard);
        Assert.Empty(Errors);
    }

    private Json_Unit Rich()
    {
        var record = Record(exp: 500);
        record.jobs[0].abils = [new Json_Ability { iid = 9, iname = "AB_GUARD", exp = 0 }];
        record.jobs[0].artis = [new Json_Artifact { iid = 1, iname = "AF_RING" }];
        // The selection refers to the iids above: ability 9 sits in slot 1, which the copy test
        // empties, and slot 0 is left free.
        record.jobs[0].select = new Json_JobSelectable { abils = [0, 9], artifacts = [1] };
        record.concept_cards = [new JSON_ConceptCard { iid = 5, iname = "CC_DAWN", exp = 3 }, new JSON_ConceptCard()];
        record.runes =
        [
            new Json_RuneData
            {
                iid = 3, iname = "RN_SUN", unit_id = 7, slot = 1,
                state = new Json_RuneStateData { basic = new Json_RuneBuffData { iname = "RL_ATK", val = 6 } },
            },
        ];
        // The door of category 1 is the one whose skill gives 8 mag.
        record.doors = [new Json_Tobira { lv = 1, category = 0 }, new Json_Tobira { lv = 2, category = 1 }];
        record.adv_dbs = [];
        return record;
    }
}
