/*
 * Checks the server's rules for artifacts: raising, wearing, selling, inspiring and teaching them.
 * Each test sends the game's own requests with Ask, or with OutcomeOf where it expects a refusal,
 * and then reads the player's state from Now, where Renn, Owned and Stock look things up. Refused
 * requests often come first, so the numbers checked at the end also show that they cost nothing.
 */
using static VIDA.Network;

namespace Server.Tests;

/// <summary>A seasoned player has 60 of every item, a few artifacts, and two fully grown trowels with a skill each.</summary>
public class ArtifactTests : SeasonedTest
{
    private const string Axe = "AF_BREAD_KNIFE", Bell = "AF_DINNER_BELL", Trowel = "AF_SECOND_TROWEL", Apron = "AF_APRON";

    private Json_Unit Renn => Now.units.Single(static unit => unit.iname == "UN_V2_RENN");

    /// <summary>
    /// Each kind starts with 60 pieces, of which making a second artifact takes 40. The four raises
    /// of both kinds then use up the remaining 20 and 20, all 60 silver filings and 20 of the
    /// rivets, while brass stays at 60.
    /// </summary>
    [Fact]
    public void A_rarity_needs_the_last_level_and_takes_own_pieces_then_filings_then_rivets()
    {
        foreach (string kind in (string[])[Axe, Bell])
        {
            long id = Owned(kind).iid;
            Assert.Equal(EErrCode.ArtifactMatShort, OutcomeOf(new ReqArtifactAddRare(id, Nothing)));
            Ask(new ReqArtifactAdd(kind, Nothing)); // leaves 20 pieces
            for (int i = 0; i < 2; i++)
            {
                Ask(new ReqArtifactEnforce(id, [new("IT_GRINDSTONE", 10)], Nothing));
                // Ten grindstones bring the artifact to the last level of its rarity, so even one
                // whetstone more is refused until the rarity rises.
                Assert.Equal(EErrCode.ArtifactMatShort, OutcomeOf(new ReqArtifactEnforce(id, [new("IT_WHETSTONE", 1)], Nothing)));
                Ask(new ReqArtifactAddRare(id, Nothing));
            }
            Assert.Equal((4, 0), (Owned(kind).rare, Stock("IT_PIECE_" + kind)));
        }
        Assert.Equal((60, 0, 40), (Stock("IT_FILINGS_BRASS"), Stock("IT_FILINGS_SILVER"), Stock("IT_RIVETS")));
        Assert.Equal(EErrCode.ArtifactPieceShort, OutcomeOf(new ReqArtifactAdd(Axe, Nothing)));
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf(new ReqArtifactAdd("AF_SKIN_FAIR", Nothing)));
    }

    [Fact]
    public void Only_what_suits_job_and_slot_is_worn_and_by_one_unit_at_a_time()
    {
        var (renn, other) = (Renn, Now.units.First(static unit => unit.iname == "UN_V2_PELL"));
        long axe = Owned(Axe).iid, trowel = Owned(Trowel).iid, apron = Owned(Apron).iid;
        // The apron is refused in the first place but accepted in the second below. A list with a
        // single entry is refused too.
        foreach (long[] wrong in (long[][])[[axe, 0, 0], [apron, 0, 0], [trowel, apron, 0], [7, 0, 0], [trowel]])
            Assert.Equal(EErrCode.CantSelectJob, OutcomeOf(new ReqArtifactSet(renn.iid, renn.jobs[0].iid, wrong, Nothing)));

        Ask(new ReqArtifactSet(renn.iid, renn.jobs[0].iid, [0, apron, 0], Nothing));
        Ask(new ReqArtifactEnforce(apron, [new("IT_EMERY", 1)], Nothing));
        // The artifact grew while it was worn, and the wearer's job shows the new experience.
        Assert.Equal(100, Assert.Single(Renn.jobs[0].artis).exp);
        // Giving the apron to the other unit's job takes it off Renn, whose three places are empty
        // again.
        Ask(new ReqArtifactSet(other.jobs[0].iid, apron, Nothing));
        Assert.Equal([0, 0, 0], Renn.jobs[0].select.artifacts);
    }

    [Fact]
    public void A_sale_pays_once_spares_favourites_and_undresses_the_wearer()
    {
        var (apron, axe, gold) = (Owned(Apron).iid, Owned(Axe).iid, Now.player.gold);
        Ask(new ReqArtifactSet(Renn.jobs[0].iid, apron, Nothing));
        Ask(new ReqArtifactFavorite(axe, true, Nothing));
        // One favourite in the list stops the whole sale: the apron beside it is not sold yet, as
        // the gold checked below rises by just one price.
        Assert.Equal(EErrCode.ArtifactFavorite, OutcomeOf(new ReqArtifactSell([apron, axe], Nothing)));
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf(new ReqArtifactSell([apron, apron], Nothing)));
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf(new ReqArtifactSell([Owned(FlowNode_CheckArtifactStatus.BeginnerArmor).iid], Nothing))); // it is lent
        Ask(new ReqArtifactSell([apron], Nothing));
        Assert.Equal((gold + 600, 0), (Now.player.gold, Renn.jobs[0].select.artifacts.Sum()));
        string gallery = $"\"itype\":\"{GalleryItemType.ARTIFACT}\",\"inames\":[\"{Apron}\"]";
        // The gallery still lists the apron after its sale.
        Assert.Equal([Apron], Read<ReqGalleryItem.Response>(Ask("gallery/item", gallery)).items!);
    }

    [Fact]
    public void A_battle_inspires_only_an_open_slot_that_was_offered()
    {
        long trowel = Owned(Trowel).iid;
        Ask(new ReqArtifactSet(Renn.jobs[0].iid, trowel, Nothing));
        Fight();
        // The claim is for slot 2, which is not open yet, so the fight adds no skill and the one
        // in slot 1 only rises to level 2.
        Assert.Equal(2, Assert.Single(Owned(Trowel).inspiration_skills).level);

        Ask(new ReqInspSkillAddSlot(trowel, Nothing));
        Fight();
        // With slot 2 open, the same claim brings a new skill at level 1 that is not set, and the
        // first skill rises to 3.
        Assert.Equal([(1, 3, 1), (2, 1, 0)], Owned(Trowel).inspiration_skills.Select(static skill => (skill.slot, skill.level, skill.is_set)));

        // A battle has to be started first, as its end must name the id it was given. The same
        // claim is sent as inspired and as used.
        void Fight()
        {
            long battle = Read<Json_Battle>(Ask("btl/com/req", "\"iname\":\"QE_ST_01_01\",\"partyid\":0")).btlid;
            string claim = $"[{{\"uiid\":{Renn.iid},\"artifact\":[{{\"iid\":{trowel},\"slot\":2}}]}}]";
            Ask("btl/com/end", $"\"btlid\":{battle},\"btlendparam\":{{\"result\":\"win\",\"sins\":{claim},\"use_sins\":{claim}}}");
        }
    }

    [Fact]
    public void A_skill_is_taught_only_by_its_like_and_forgotten_for_gold()
    {
        var trowels = Array.FindAll(Now.artifacts, static artifact => artifact.iname == Trowel);
        long pupil = trowels[0].iid, skill = trowels[0].inspiration_skills[0].iid;
        // Neither the pupil itself nor an artifact of another kind can teach.
        foreach (long wrong in (long[])[pupil, Owned(Axe).iid])
            Assert.Equal(EErrCode.InspSkill_IncorrectMixArtifact, OutcomeOf(new ReqInspSkillLvUp(pupil, skill, [wrong], Nothing)));
        Ask(new ReqInspSkillLvUp(pupil, skill, [trowels[1].iid], Nothing));
        // The gain is not fixed, so two levels are allowed. Single also proves that the teaching
        // trowel was used up.
        Assert.InRange(Assert.Single(Now.artifacts, static artifact => artifact.iname == Trowel).inspiration_skills[0].level, 4, 5);

        int gold = Now.player.gold;
        Ask(new ReqInspSkillReset(pupil, skill, Nothing));
        // A missing list and an empty one both count as forgotten.
        Assert.Equal((gold - 10_000, 0), (Now.player.gold, Owned(Trowel).inspiration_skills?.Length ?? 0));
    }

    /// <summary>
    /// Takes the first of its kind, which matters for the trowels as the player owns two. It reads
    /// Now anew on each call, so the result shows the state after the last request.
    /// </summary>
    private Json_Artifact Owned(string iname) => Now.artifacts.First(artifact => artifact.iname == iname);
}
