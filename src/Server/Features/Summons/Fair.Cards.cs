using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// The game of cards, once a day. The player has seen all faces, so the card that is turned over is drawn anew among them.
internal static partial class Fair
{
    [Answers("drawcard")]
    public static object Table(Call call)
    {
        var game = Today(call);
        return new ReqDrawCard.Response { drawcard_current_status = StatusOf(game), rewards = game.Won };
    }

    [Answers("drawcard/exec")]
    public static object TurnOver(Call call)
    {
        var (game, rounds) = (Today(call, playing: true), Rounds(call));
        Call.Check(!game.IsOver && call.Number("select_card_index") is >= 0 and var index && index < game.Table.Length, EErrCode.DrawCard_CanNotExec);
        var card = Call.Draw(game.Table, static _ => 1);
        if (card is { is_miss: 0, draw_card_reward: var prize })
        {
            Give(call, DrawCardParam.CardData.KindOf(prize.item_type), prize.item_iname, prize.item_num);
            game.Won = [.. game.Won, prize];
        }
        game.IsOver = card.is_miss != 0 || game.Round == rounds.Length;
        if (!game.IsOver) game.Table = Deal(rounds[game.Round++]);
        return new ReqDrawCardExec.Response
        {
            draw_info = card, drawcard_current_status = StatusOf(game), rewards = game.Won,
            cards = call.Player.Cards.IsChanged || call.Player.CardMaterials.IsChanged ? [.. call.Player.Cards.All] : null!,
        };
    }

    /// <summary>Today's free game is still to be played, or to be played to its end.</summary>
    public static bool HasCards(Call call) => Game(call) is not null && call.Player.Hand.Now is var game && (game.Day != call.Today || !game.IsOver);

    private static JSON_DrawCardParam? Game(Call call) => Tables.World.Master.DrawCard?.FirstOrDefault(game => Summons.IsInPeriod(call, game.begin_at, game.end_at));

    private static JSON_DrawCardParam.DrawInfo[] Rounds(Call call) => Call.Need(Game(call), EErrCode.DrawCard_OutOfPeriod).draw_infos;

    /// <param name="playing">The cards lie before the player. What was dealt before midnight is then played to its end.</param>
    private static PlayerState.CardGame Today(Call call, bool playing = false)
    {
        var (game, first) = (call.Player.Hand.Change(), Rounds(call)[0]);
        if (game.Day != call.Today && (!playing || game.IsOver || game.Table is [])) (game.Day, game.Round, game.IsOver, game.Won, game.Table) = (call.Today, 1, false, [], Deal(first));
        return game;
    }

    private static ReqDrawCard.Response.Status StatusOf(PlayerState.CardGame game) => new() { step = game.Round, is_finish = game.IsOver ? 1 : 0, draw_infos = game.Table };

    private static ReqDrawCard.CardInfo[] Deal(JSON_DrawCardParam.DrawInfo round) =>
    [
        .. Enumerable.Range(0, round.card_num - round.miss_num)
            .Select(_ => Call.Draw(Tables.World.Find<JSON_DrawCardRewardParam>(round.dc_reward_id)!.rewards, static prize => prize.weight))
            .Select(static prize => new ReqDrawCard.CardInfo { draw_card_reward = new() { item_type = prize.item_type, item_iname = prize.item_iname, item_num = prize.item_num } }),
        .. Enumerable.Range(0, round.miss_num).Select(static _ => new ReqDrawCard.CardInfo { is_miss = 1, draw_card_reward = new() }),
    ];
}
