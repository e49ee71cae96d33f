namespace VIDA;

/// <summary>Lines of goods beside a template that shows whatever gift is bound to it.</summary>
internal static class Gifts
{
    public static GiftRecieveItemData? Of(string? iname, int num, bool isGold, bool isCoin) =>
        isGold ? GiftRecieveItemData.OfGold(num) : GiftRecieveItemData.Of(isCoin ? GiftRecieveItemData.CoinItem : iname ?? "", num);

    /// <summary>Gems under a name of their own.</summary>
    public static void AddCoins(GameObject? template, int num, string name)
    {
        if (num <= 0 || Add(template, Of(null, num, false, true))?.InChildren<GiftRecieveItem>() is not { } tile) return;
        GameUtility.SetText(tile.NameText, name);
        tile.NameText = null;
    }

    public static void AddCoins(GameObject? template, ProductParam product)
    {
        AddCoins(template, product.AdditionalPaidCoin, LocalizedText.Get("sys.STORE_BOUGHT_GEMS"));
        AddCoins(template, product.AdditionalFreeCoin, LocalizedText.Get("sys.STORE_GIVEN_GEMS"));
    }

    public static GameObject? Add(GameObject? template, GiftRecieveItemData? gift)
    {
        if (!template || gift == null) return null;
        var line = Objects.Copy(template!, template!.Transform.Parent);
        DataSource.Bind(line, gift);
        line.SetActive(true);
        GameParameter.UpdateAll(line);
        return line;
    }

    /// <summary>Hides the template, and removes all that stands beside it.</summary>
    public static void Clear(GameObject? template)
    {
        if (template.OrNull()?.Transform.Parent is not { } parent) return;
        template!.SetActive(false);
        for (int i = parent.ChildCount - 1; i >= 0; i--)
            if (parent.Child(i) != template.Transform) Objects.DestroyNow(parent.Child(i).GameObject);
    }
}
