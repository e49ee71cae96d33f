using Server.Calls;
using Server.Players;

namespace Server.Features;

// Tickets for a unit of the player's choice.
internal static partial class Mail
{
    private const string Invitation = "IT_SU_INVITATION";
    private const int InvitedAtLevel = 15;

    [When(Moment.NewDay)]
    public static void Invite(Call call)
    {
        if (call.Player.Invitations.Now.WasSent || call.Player.Data.Now.lv < InvitedAtLevel) return;
        call.Player.Invitations.Change().WasSent = true;
        call.Post("INVITATION", dated: true, new Json_Gift { iname = Invitation, num = 1 });
    }

    private static JSON_UnitParam? UnitOf(Json_ItemSelectItem offer) => Tables.World.Find<JSON_UnitParam>(offer.iname);

    private static int ShardsFor(JSON_UnitParam unit) => Tables.World.Master.Rarity[unit.rare].ch_piece;

    private static object Listed(Call call, Json_ItemSelectItem[] offers) => offers.All(static offer => UnitOf(offer) is not null)
        ? new Json_UnitSelectResponse { select = [.. offers.Select(static offer => new Json_UnitSelectItem { iname = offer.iname, convert_piece_num = ShardsFor(UnitOf(offer)!) })] }
        : new { select = offers.Select(offer => new { offer.iname, offer.id, offer.num, has_count = call.Player.Cards.All.Count(card => card.iname == offer.iname) }) };

    /// <summary>Who has joined already sends shards.</summary>
    private static (string Iname, int Num) Yield(Call call, Json_ItemSelectItem offer) =>
        UnitOf(offer) is { } unit && call.Player.Owns(unit.iname) ? (unit.piece, ShardsFor(unit)) : (offer.iname, offer.num);
}
