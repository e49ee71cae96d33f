/*
 * Covers an artifact's life from being made out of pieces, through experience and rarity, to being
 * taken apart or sold. Handlers read the request, check it against the master tables, take the
 * price and then change the artifact. Those that grow or mark one end in Saved, so that a wearing
 * job shows the new state, while those that part with one go through Remove, which also clears it
 * from jobs and decks. Greet and FillBox give artifacts at set moments instead of on request.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Making artifacts, growing them and parting with them.</summary>
internal static partial class Artifacts
{
    private const string Gift = "IT_SA_FERRULE";

    private static JSON_MasterParam Master => Tables.World.Master;
    private static JSON_FixParam Rules => Master.Fix[0];

    /// <summary>
    /// The cap itself may be reached: with 99 held and a cap of 100, one more fits and two do not.
    /// </summary>
    public static bool HasRoomFor(Call call, int amount) => call.Player.Artifacts.Count + amount <= Rules.afcap;

    [Answers("unit/job/artifact")]
    public static object List(Call call) => new ReqArtifact.Response { artifacts = [.. call.Player.Artifacts.All] };

    [Answers("unit/job/artifact/add")]
    public static object Make(Call call)
    {
        var about = Call.Need(Tables.World.Find<JSON_ArtifactParam>(call.Text("iname")), EErrCode.IllegalParam);
        var box = call.Player.Artifacts;
        Call.Check(about is { notsmn: 0, kakera.Length: > 0 }, EErrCode.IllegalParam);
        // Besides the room in the box, each kind has its own limit on copies.
        Call.Check(HasRoomFor(call, 1) && box.All.Count(other => other.iname == about.iname) < about.maxnum, EErrCode.ArtifactBoxLimit);
        // A new artifact is priced by the rarity it begins with, rini, for pieces and gold alike.
        call.SpendItem(about.kakera, Master.Rarity[about.rini].af_unlock, EErrCode.ArtifactPieceShort);
        call.SpendGold(Master.Rarity[about.rini].af_unlock_cost, EErrCode.ArtifactPieceShort);
        call.Grant(RewardType.Artifact, about.iname, 1);
        return Units.Answer(call);
    }

    [Answers("unit/job/artifact/enforce")]
    public static object AddExperience(Call call)
    {
        var artifact = Change(call, call.Number("iid"), EErrCode.IllegalParam);
        // Summed as a long, because value times number could exceed an int before the cap is
        // applied.
        long exp = artifact.exp;
        foreach (var (item, num) in Units.Materials(call, EErrCode.ArtifactMatShort))
        {
            Call.Check(item.type == (int)EItemType.ExpUpArtifact, EErrCode.ArtifactMatShort);
            call.SpendItem(item.iname, num, EErrCode.ArtifactMatShort);
            exp += (long)item.val * num;
        }
        // Refuses a request that adds nothing, and an artifact that is already full for its
        // rarity.
        Call.Check(exp > artifact.exp && !IsGrown(artifact), EErrCode.ArtifactMatShort);
        // What goes beyond the cap is lost: 900 and an item of 300 under a cap of 1000 give 1000.
        artifact.exp = (int)Math.Min(exp, MostExperience(artifact));
        return Saved(call, artifact, Units.Answer(call));
    }

    /// <summary>Takes the artifact's own pieces first, then those of its rarity, then those that suit all.</summary>
    [Answers("unit/job/artifact/rare/add")]
    public static object AddRarity(Call call)
    {
        var artifact = Change(call, call.Number("iid"), EErrCode.IllegalParam);
        var (about, rarity) = (About(artifact), Master.Rarity[artifact.rare]);
        // Only a fully grown artifact below its kind's highest rarity can go up.
        Call.Check(artifact.rare < about.rmax && IsGrown(artifact), EErrCode.ArtifactMatShort);
        int need = rarity.af_gousei;
        // Kinds of piece that the tables do not name are skipped. If 50 are needed and the player
        // has 30, 15 and 20 of the three, 30, 15 and 5 are taken.
        foreach (string piece in new[] { about.kakera, Rules.art_rare_pi?.ElementAtOrDefault(artifact.rare), Rules.art_cmn_pi }.OfType<string>())
        {
            int take = Math.Min(need, call.Player.Items.Find(piece)?.num ?? 0);
            if (take > 0) call.SpendItem(piece, take, EErrCode.ArtifactPieceShort);
            need -= take;
        }
        Call.Check(need == 0, EErrCode.ArtifactPieceShort);
        call.SpendGold(rarity.af_gousei_cost, EErrCode.ArtifactMatShort);
        // Pieces and gold were reckoned by the old rarity. Experience is kept, but IsGrown now
        // measures it against the new rarity's cap.
        artifact.rare++;
        return Saved(call, artifact, Units.Answer(call));
    }

    [Answers("unit/job/artifact/favorite")]
    public static object Mark(Call call)
    {
        var artifact = Change(call, call.Number("iid"), EErrCode.IllegalParam);
        // Any number but 0 becomes 1; Remove refuses artifacts so marked.
        artifact.fav = call.Number("fav") == 0 ? 0 : 1;
        return Saved(call, artifact, new Json_ArtifactFavorite { player = call.Player.Data.Now });
    }

    [Answers("unit/job/artifact/convert")]
    public static object TakeApart(Call call)
    {
        long[] ids = Call.Need(call.Read<Selection>().iids, EErrCode.IllegalParam);
        // Select is lazy, so each artifact is removed just before its own turn in the loop and not
        // all at the start. Sell works the same way.
        foreach (var artifact in ids.Select(id => Remove(call, id, EErrCode.IllegalParam, EErrCode.ArtifactFavorite)))
        {
            // The absolute value is charged, so the table may give the cost with either sign.
            call.SpendGold(Math.Abs(Master.Rarity[artifact.rare].af_change_cost), EErrCode.ArtifactMatShort);
            call.GrantItem(Call.Need(Tables.World.Find<JSON_ItemParam>(About(artifact).kakera), EErrCode.IllegalParam).iname, Master.Rarity[artifact.rare].af_change);
        }
        return new ReqArtifactConvert.Response { player = call.Player.Data.Now, iids = ids };
    }

    [Answers("unit/job/artifact/sell")]
    public static object Sell(Call call)
    {
        long[] ids = Call.Need(call.Read<Selection>().sells, EErrCode.IllegalParam);
        foreach (var artifact in ids.Select(id => Remove(call, id, EErrCode.IllegalParam, EErrCode.ArtifactFavorite)))
        {
            Call.Check(About(artifact).sell > 0, EErrCode.IllegalParam); // what is only lent has no price
            // The rarity's af_upcost is a percentage, and the division drops the fraction: 5 at
            // 150 gives 7.
            call.Grant(RewardType.Gold, "", About(artifact).sell * Master.Rarity[artifact.rare].af_upcost / 100);
        }
        return new ReqArtifactSell.Response { player = call.Player.Data.Now, sells = ids };
    }

    /// <summary>Mother Ferrule greets whoever may use her forge with a choice from her shelf, once, and lends an apron.</summary>
    [When(Moment.NewDay)]
    public static void Greet(Call call)
    {
        // A player who has not unlocked artifacts is left unmarked, so a later day can still bring
        // the greeting.
        if (call.Player.Forge.Now.WasGreeted || !Rivals.HasUnlocked(call.Player, UnlockTargets.Artifact)) return;
        call.Player.Forge.Change().WasGreeted = true;
        call.Post("FERRULE", dated: true, new Json_Gift { iname = Gift, num = 1 });
        call.Grant(RewardType.Artifact, FlowNode_CheckArtifactStatus.BeginnerArmor, 1);
    }

    [When(Moment.Seasoned)]
    public static void FillBox(Call call)
    {
        // The positions are counted after the filter and after Skip, so of the artifacts that can
        // be made the first, seventh and eighth are left out. Changing the order of these steps
        // changes which ones.
        foreach (var about in Master.Artifact.Where(static about => about.notsmn == 0).Skip(1).Where(static (_, i) => i is not (5 or 6))) call.Grant(RewardType.Artifact, about.iname, 1);
        for (int i = 0; i < 2; i++)
        {
            // Rarity is set first because MostExperience reads it. With full experience and one
            // open slot the artifact is ready for Inspire, which here runs without campaigns.
            var trowel = call.Player.Artifacts.Add(new Json_Artifact { iid = call.Player.NextId(), iname = Master.Artifact[0].iname, rare = Master.Artifact[0].rmax });
            (trowel.exp, trowel.inspiration_skill_slots) = (MostExperience(trowel), 1);
            Inspire(call, trowel, slot: 1);
        }
    }

    private static JSON_ArtifactParam About(Json_Artifact artifact) => Call.Need(Tables.World.Find<JSON_ArtifactParam>(artifact.iname), EErrCode.IllegalParam);

    /// <summary>
    /// Adds up the table's entries as far as the rarity's level cap: entries 0, 100, 200 and 300
    /// with a cap of 3 give 300.
    /// </summary>
    private static int MostExperience(Json_Artifact artifact) => Master.ArtifactLvTbl.Take(Master.Rarity[artifact.rare].af_lvcap).Sum();

    private static bool IsGrown(Json_Artifact artifact) => artifact.exp >= MostExperience(artifact);

    private static Json_Artifact Change(Call call, long id, EErrCode missing) => Call.Need(call.Player.Artifacts.Change(id), missing);

    /// <summary>
    /// A favourite is refused before anything is touched. Afterwards the id is cleared from the
    /// wearer and the decks, which would otherwise point to an artifact no longer in the box. The
    /// record is returned, since callers still need its kind and rarity for the payout.
    /// </summary>
    private static Json_Artifact Remove(Call call, long id, EErrCode missing, EErrCode favourite)
    {
        var artifact = Change(call, id, missing);
        Call.Check(artifact.fav == 0, favourite);
        call.Player.Artifacts.Remove(id);
        Gallery.Remember(call, artifact.iname);
        TakeOff(call, id);
        // Looped over a copy, because TakeOff adds the deck to the same collection.
        foreach (var deck in call.Player.Decks.All.ToArray()) TakeOff(call, deck, id);
        return artifact;
    }

    /// <summary>
    /// Taking apart fills iids and selling fills sells; the handler concerned rejects a null.
    /// </summary>
    private sealed record Selection(long[]? iids, long[]? sells);
}
