namespace VIDA;

/// <summary>The steps by which every kind of shop takes an answer. Each says whether it went well; what was taken before stays.</summary>
internal static class ShopAnswers
{
    private static PlayerData Player => GameManager.Instance.Player;

    public static bool Replace<T, TJson>(List<T> offers, TJson[]? sent, Func<T, TJson, bool> read) where T : new()
    {
        if (sent == null) return true;
        offers.Clear();
        foreach (var json in sent)
        {
            var offer = new T();
            if (!read(offer, json)) return false;
            offers.Add(offer);
        }
        return true;
    }

    /// <summary>After a purchase offers change place by place, and one whose price has gone up is noted.</summary>
    public static bool Overwrite<T, TJson>(List<T> offers, TJson[]? sent, Func<T, TJson, bool> read) where T : ShopItem, new() where TJson : Json_ShopOffer
    {
        if (sent == null) return false;
        // All are compared first: the answer's order may differ, and an offer would be overwritten before its turn.
        foreach (var json in sent.Take(offers.Count))
        {
            if (json is { sold: 0, item: { } goods } && json.GetCost() is { } cost && offers.Find(offer => offer.id == json.id) is { } old && goods.step > old.step)
                ShopBuyStepupInfoData.Set(old.iname, goods.itype, old.max_num, old.saleValue, cost.value, old.saleType);
        }
        foreach (var (i, json) in sent.Index())
        {
            if (i == offers.Count) offers.Add(new T());
            if (!read(offers[i], json)) return false;
        }
        return true;
    }

    public static bool Counts(out int updates, int relcnt, int cards)
    {
        updates = relcnt;
        GlobalVars.ConceptCardNum.Set(cards);
        return true;
    }

    public static bool Pay(Json_Currencies? currencies, Json_Item[]? items) => currencies != null && Guarded(() =>
    {
        Player.Deserialize(currencies);
        if (items != null) Player.Deserialize(items);
    });

    public static bool Receive(Json_ShopPurchase purchase, Json_MailInfo? mail) => Guarded(() =>
    {
        if (mail != null) Player.Deserialize(mail);
        if (purchase.units != null) Player.Deserialize(purchase.units);
        if (purchase.artifacts != null) Player.Deserialize(purchase.artifacts, differenceUpdate: true);
        GlobalVars.ConceptCardNum.Set(purchase.concept_count);
        Player.TrophyData.OverwriteTrophyProgress(purchase.trophyprogs);
        Player.TrophyData.OverwriteTrophyProgress(purchase.bingoprogs);
    });

    private static bool Guarded(Action apply)
    {
        try
        {
            apply();
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }
}
