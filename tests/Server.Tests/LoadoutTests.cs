using static VIDA.Network;
using Method = Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod;

namespace Server.Tests;

/// <summary>Outfits that units wear in one kind of party only. The seasoned player's arena party has the first three of the crew, whom an apron fits.</summary>
public class LoadoutTests : SeasonedTest
{
    private const eOverWritePartyType Arena = eOverWritePartyType.Arena;

    private Json_Unit[] Crew => [.. Now.parties.Single(static party => party.ptype == "col").units.Take(3).Select(id => Now.units.Single(unit => unit.iid == id))];

    private long Apron => Now.artifacts.First(static artifact => artifact.iname == "AF_APRON").iid;

    [Fact]
    public void A_member_wears_its_everyday_outfit_until_it_is_dressed_for_the_party()
    {
        var (crew, apron) = (Crew, Apron);
        Ask(new ReqArtifactSet(crew[0].jobs[0].iid, apron, Nothing));
        Assert.Equal([0, apron, 0], Worn(0));

        Wear(crew[1], apron); // from its owner, though only here
        Assert.Equal((0, apron), (Worn(0).Sum(), Worn(1).Sum()));
        Assert.Equal(apron, Crew[0].jobs[0].select.artifacts.Sum());

        Wear(crew[1], 0);
        Assert.Equal((apron, 0), (Worn(0).Sum(), Worn(1).Sum()));
        Ask(new ReqArtifactSet(crew[1].jobs[0].iid, apron, Nothing));
        Assert.Equal((0, 0), (Worn(0).Sum(), Worn(1).Sum()));

        long[] ids = [.. crew.Select(static unit => unit.iid)];
        Form(ids[0], ids[2]);
        Form(ids); // who comes back has forgotten its outfit
        Assert.Equal(apron, Worn(1).Sum());
    }

    [Fact]
    public void What_is_chosen_for_the_party_stays_and_all_else_goes_on_as_everywhere()
    {
        var (unit, apron) = (Crew[0], Apron);
        var (job, rune) = (unit.jobs[0], Read<ReqGetRune.Response>(Ask(new ReqGetRune(new(), Nothing, Method.JSON))).runes.First(static rune => rune.slot == 1).iid);
        Wear(unit, apron);

        Ask("test/teach");
        Ask(new ReqJobRankupAll(unit.iid, GameManager.Instance.MasterParam.GetUnitParam(unit.iname)!.jobsets![0], false, job.rank, 3, false, Nothing));
        Ask(new ReqRuneEquip(new() { unit_id = unit.iid, rune_ids = [rune, 0, 0, 0, 0, 0] }, Nothing, Method.JSON));
        Ask(new ReqArtifactSet(job.iid, Now.artifacts.First(artifact => artifact.iname == "AF_NIGHT_LIGHT").iid, Nothing));

        var (worn, everyday) = (Loadout(unit.iid), Crew[0].jobs[0]);
        Assert.True(everyday.select.abils.Count(static id => id != 0) > job.select.abils.Count(static id => id != 0));
        Assert.Equal(everyday.select.abils, worn.abils);
        Assert.Equal((rune, apron), (worn.runes[0], worn.artifacts.Sum()));
    }

    [Fact]
    public void Who_leads_there_with_a_card_still_wears_what_it_wears_everywhere()
    {
        var (leader, apron) = (Crew[0], Apron);
        long card = Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "\"last_iid\":0")).cards!.First(static card => card.iname == "CC_FIRST_CREW").iid;
        Assert.Equal(EErrCode.Success, OutcomeOf("unit/concept/set", $"'unit_iid':{leader.iid},'concept_iids':[{card},0]"));
        Lead(byCard: true);
        Assert.Equal((1, 0), (Loadout(leader.iid).concept_cards[0].leaderskill, Crew[0].concept_cards![0].leaderskill));

        Ask(new ReqArtifactSet(leader.jobs[0].iid, apron, Nothing));
        Assert.Equal((apron, 1), (Worn(0).Sum(), Loadout(leader.iid).concept_cards[0].leaderskill));
        Lead(byCard: false);
        Assert.Equal(0, Loadout(leader.iid).concept_cards[0].leaderskill);
        Assert.Equal(EErrCode.Success, OutcomeOf("unit/concept/set", $"'unit_iid':{leader.iid},'concept_iids':[0,0]"));
        Assert.Equal(0, Loadout(leader.iid).concept_cards[0].iid);

        void Lead(bool byCard) => Ask(new ReqSetConceptLeaderSkill_OverWrite(leader.iid, byCard, Arena, Nothing, Method.JSON));
    }

    [Fact]
    public void Whoever_leaves_the_party_gives_back_what_it_took_there()
    {
        var (crew, apron) = (Crew, Apron);
        Ask(new ReqArtifactSet(crew[0].jobs[0].iid, apron, Nothing));
        Wear(crew[1], apron);
        Form(crew[0].iid, crew[2].iid);
        Assert.Equal(apron, Worn(0).Sum());
    }

    [Fact]
    public void In_the_war_an_outfit_goes_to_another_team_along_with_its_unit()
    {
        var (unit, apron) = (Crew[0], Apron);
        Team(1, unit.iid);
        Ask(new ReqArtifactSet_OverWrite(unit.iid, unit.jobs[0].iid, [0, apron, 0], eOverWritePartyType.GvGPreset, Nothing, Method.JSON));
        Team(2, unit.iid);
        Assert.Equal(apron, InTeam());

        Team(2, 0);
        Team(2, unit.iid);
        Assert.Equal(0, InTeam()); // who has been away comes back in everyday dress, and goes on wearing that
        Ask(new ReqArtifactSet(unit.jobs[0].iid, apron, Nothing));
        Assert.Equal(apron, InTeam());

        void Team(int number, long member) => Assert.Equal(EErrCode.Success, OutcomeOf("gvg/party/set", $"'party_no':{number},'units':[{member}]"));
        long InTeam() => Now.party_decks.Single(static deck => deck is { ptype: "gvg", party_no: 2 }).unit_ow[0].artifacts.Sum();
    }

    [Fact]
    public void Another_job_with_its_abilities_goes_to_the_arena_alone()
    {
        var unit = Crew.First(static unit => unit.jobs.Length > 1);
        var (first, second) = (unit.jobs[0], unit.jobs[1]);
        Assert.Equal(EErrCode.CantSelectJob, OutcomeOf(Job(unit.iid, second.iid)));
        Assert.Equal(EErrCode.NoJobSetJob, OutcomeOf(Job(unit.iid, 7)));
        Assert.Equal(EErrCode.NoUnitSetJob, OutcomeOf(Job(Now.units.First(other => Crew.All(member => member.iid != other.iid)).iid, second.iid)));
        string[] sets = GameManager.Instance.MasterParam.GetUnitParam(unit.iname)!.jobsets!;
        Ask(new ReqJobRankupAll(unit.iid, sets[0], false, 1, 3, false, Nothing));
        Ask(new ReqJobRankupAll(unit.iid, sets[1], false, 0, 1, false, Nothing));
        Ask(Job(unit.iid, second.iid));
        Assert.Equal((second.iid, first.iid), (Loadout(unit.iid).job_iid, Now.units.Single(other => other.iid == unit.iid).select.job));

        Assert.Equal(EErrCode.NoJobSetAbility, OutcomeOf(Abilities(first.iid, first.select.abils)));
        long[] slots = Loadout(unit.iid).abils;
        Assert.Equal(EErrCode.UnsetAbility, OutcomeOf(Abilities(second.iid, [slots[0], slots[0], 0, 0, 0])));
        slots[1] = first.abils[0].iid;
        Ask(Abilities(second.iid, slots));
        Assert.Equal(slots, Loadout(unit.iid).abils);
    }

    [Fact]
    public void A_higher_job_takes_over_all_that_was_chosen_for_the_former_and_what_that_had_on_comes_back()
    {
        const string place = nameof(EMasterAbilityType.ARTIFACT1_ABILITY);
        Ask("test/master");
        var (unit, apron) = (Crew.First(static unit => unit.jobs[0].iname == "JB_SETTER"), Apron);
        var (former, tool) = (unit.jobs[0].iid, unit.jobs[0].equips[0].iname);
        int tools = Stock(tool);
        Wear(unit, apron);
        Ask(new ReqInvalidSkillSet(unit.iid, EInvalidSkillApplyType.COMMON, [new() { mSkilIname = place, mItemType = EInvalidSkillType.ARTIFACT, mJobIid = former }]));

        Ask(new ReqJobRankupAll(unit.iid, unit.iname.Replace("UN_V2_", "JS_") + "_MOSAICIST", false, 0, 1, false, Nothing));

        unit = Now.units.Single(other => other.iid == unit.iid);
        long job = unit.jobs.Single(static job => job.iname == "JB_MOSAICIST").iid;
        Assert.NotEqual(former, job);
        Assert.Equal((job, apron), (Loadout(unit.iid).job_iid, Loadout(unit.iid).artifacts.Sum()));
        Assert.Equal(job, unit.invalid_skills.Single().skills.Single().job_iid);
        Assert.Equal(tools + 1, Stock(tool));
    }

    private static ReqUnitJob_OverWrite Job(long unit, long job) => new(unit, job, Arena, Nothing, Method.JSON);

    private static ReqJobAbility_OverWrite Abilities(long job, long[] slots) => new(job, slots, Arena, Nothing, Method.JSON);

    private void Wear(Json_Unit unit, long apron) => Ask(new ReqArtifactSet_OverWrite(unit.iid, unit.jobs[0].iid, [0, apron, 0], Arena, Nothing, Method.JSON));

    private void Form(params long[] units) => Ask("party2", $"\"parties\":[{{\"units\":[{string.Join(',', units)}],\"ptype\":\"col\"}}]");

    private long[] Worn(int place) => Deck.unit_ow[place].artifacts;

    private JSON_UnitOverWriteData Loadout(long unit) => Deck.unit_ow.Single(loadout => loadout.unit_iid == unit);

    private JSON_PartyOverWrite Deck => Now.party_decks.Single(static deck => deck.ptype == "col");
}
