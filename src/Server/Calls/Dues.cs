using Server.Players;

namespace Server.Calls;

/// <summary>
/// Marks a method that closes what is over for the call's player, such as a day, a week or a season, and answers what was reached there and not
/// collected. It is asked again and again, so whatever it has answered must be noted as paid.
/// </summary>
/// <param name="letter">A key of the text table "mail": all of it comes in one letter with these words.</param>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class OwesAttribute(string letter) : Attribute
{
    public string Letter { get; } = letter;
}

/// <summary>What a letter would bring can't be reckoned. That is a fault of the server's, which must keep nobody from playing, or from all else that is owed.</summary>
internal sealed class UnpayableException(Due due, Exception why) : Exception($"{due.Letter} can't be paid to player {due.Player}.", why)
{
    public Due Due { get; } = due;
}

/// <summary>What one player gets by such a letter.</summary>
internal readonly record struct Due(long Player, string Letter);

/// <summary>
/// Nothing that a player has reached is lost because its time ran out. All that ends is settled here: with each sign-in, and with the first call of a
/// day, before somebody who plays on through midnight begins to count anew over what is owed.
/// </summary>
internal static class Dues
{
    private const int MostNoted = 300; // those of some months

    private static readonly (string Letter, Func<Call, IEnumerable<Json_Gift>> Close)[] All =
        [.. Routes.Marked<OwesAttribute>(typeof(Dues).Assembly).Select(static m => (m.Mark.Letter, m.Method.CreateDelegate<Func<Call, IEnumerable<Json_Gift>>>())).OrderBy(static due => due.Letter, StringComparer.Ordinal)];

    public static IEnumerable<string> Letters => All.Select(static due => due.Letter);

    /// <exception cref="UnpayableException">One of them can't be reckoned. The call begins anew without it, so that nothing of it is half done.</exception>
    public static void Pay(Call call)
    {
        foreach (var (letter, close) in All.Where(due => !call.Unpayable.Contains(new(call.Who.Player, due.Letter))))
        {
            Json_Gift[] gifts;
            try
            {
                gifts = Summed(close(call));
            }
            catch (Exception e) when (e is not UnpayableException && Database.TroubleBehind(e) is null)
            {
                throw new UnpayableException(new(call.Who.Player, letter), e);
            }
            if (gifts.Length > 0) call.Post(letter, dated: false, gifts);
        }
    }

    /// <summary>
    /// Whether the place in a ranking is still to be paid for. A clock that was ahead may have had it paid already, and then the day or the season goes
    /// on when it has been put right. Ask only to pay, since it is noted as paid.
    /// </summary>
    /// <param name="what">A name that no other day or season has.</param>
    public static bool PaysPlace(Call call, string what)
    {
        if (call.Player.Paid.Now.Places.Contains(what)) return false;
        var notes = call.Player.Paid.Change();
        notes.Places = [.. notes.Places.TakeLast(MostNoted - 1), what];
        return true;
    }

    /// <summary>Things of one kind lie together.</summary>
    public static Json_Gift[] Summed(IEnumerable<Json_Gift> gifts)
    {
        Json_Gift[] all = [.. gifts];
        var things = all.Where(static gift => gift.num > 0).GroupBy(static gift => gift.iname, static gift => gift.num).Select(static same => new Json_Gift { iname = same.Key, num = same.Sum() });
        var cards = all.Select(static gift => gift.concept_card).Where(static card => card is { num: > 0 }).GroupBy(static card => card.iname, static card => card.num)
            .Select(static same => new Json_Gift { concept_card = new() { iname = same.Key, num = same.Sum() } });
        var (gold, gems) = (all.Sum(static gift => gift.gold), all.Sum(static gift => gift.coin));
        return [.. things, .. cards, .. gold > 0 ? [new Json_Gift { gold = gold }] : Array.Empty<Json_Gift>(), .. gems > 0 ? [new Json_Gift { coin = gems }] : Array.Empty<Json_Gift>()];
    }
}
