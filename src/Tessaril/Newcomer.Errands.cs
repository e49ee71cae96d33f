using Jx;
using VIDA;
using Vrn.Purchase.Platform;

namespace Tessaril;

// What a newcomer does between battles: borrowing, the letterbox, the gem shop and the kiln.
internal sealed partial class Newcomer
{
    /// <summary>Below that, gems are kept for something better than the everyday kiln.</summary>
    private const int Spared = 700;

    /// <summary>What the kiln has once a day, or once at all, for less than it costs otherwise.</summary>
    private static readonly string[] Bargains = ["MORNING_1", "MORNING_PAID", "FIRST_10"];

    private readonly List<string> basket = [];
    private string? justLost;
    private int bought, fired;

    private int Gems => now.player.coin is { } purse ? purse.free + purse.paid + purse.com : 0;

    /// <summary>The strongest on offer, where the party window says that a friend would help and the gold lasts.</summary>
    private SupportData? Borrow(QuestParam quest)
    {
        if (!quest.UseSupportUnit || quest.iname != justLost && (won.ContainsKey(quest.iname) || IsReadyFor(quest))) return null;
        var offers = Read<FlowNode_ReqSupportList.Json>(Ask("btl/com/supportlist", "\"elem\":0,\"is_update\":0")).supports ?? [];
        if (Array.Find(offers, offer => offer.cost <= now.player.gold) is not { } best) return null;
        var friend = new SupportData();
        friend.Deserialize(best);
        return friend;
    }

    /// <summary>Parcels that ask for a choice are left.</summary>
    private void OpenPost()
    {
        foreach (var letter in Read<Json_MessagePage>(Ask("message")).messages ?? [])
            if (letter is { claimed: 0, gifts.Length: > 0 }) Ask("message/claim", $"\"msg_id\":{letter.id}");
        foreach (int dated in (int[])[0, 1])
        {
            foreach (var parcel in Read<Json_MailPage>(Ask("mail", $"\"page\":1,\"isPeriod\":{dated},\"isRead\":0")).mails?.list ?? [])
                Ask(new ReqMailRead([parcel.mid], dated, 1, null, null!));
        }
    }

    /// <summary>All that the shop marks as best, which is nothing once the buttons are better kept.</summary>
    private void Shop()
    {
        Look();
        int before = Gems;
        while (Read<Prices>(Ask("api/charge/googleplay/products")).best is [var best, ..])
        {
            string receipt = $"{Guid.NewGuid():N}|{best}|newcomer";
            if (!IsGood(Ask("charge/v2/android/verify", $"\"signed_data\":\"{receipt}\",\"signature\":\"{PlayMoneyStore.Sign(receipt)}\""))) break;
            basket.Add(best["tessaril.".Length..]);
        }
        Ask("charge/bonus/exec");
        Look();
        bought += Gems - before;
        OpenPost();
        Look();
    }

    private bool Fire(string kiln)
    {
        int before = Gems;
        bool isGood = Summon(kiln, 0);
        if (isGood && kiln == "FIRST_10") Ask("gacha/exec", $"\"gachaid\":\"{kiln}\",\"is_decision\":1");
        Look();
        fired += before - Gems;
        return isGood;
    }

    private static T Read<T>(string answer) where T : class, new() => answer == "" ? new() : JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<T>>(answer).body ?? new();

    private sealed class Prices
    {
        public string[] best = [];
    }
}
