/*
 * Takes from and adds to what a player owns. Spending first checks the balance, failing with the
 * caller's error code, and only then writes through Change. Granting starts from a RewardType or a
 * Json_Gift, and the two Grant overloads call each other: gold and coins end in the one for gifts,
 * named things in the one for types.
 */
using System.Security.Cryptography;
using Server.Players;
using static VIDA.Network;

namespace Server.Calls;

/// <summary>Spending, granting, drawing and counting.</summary>
internal sealed partial class Call
{
    /// <summary>Given and bought ones.</summary>
    public int Gems => Player.Data.Now.coin is { } coin ? coin.free + coin.com + coin.paid : 0;

    public void SpendGold(int amount, EErrCode tooLittle)
    {
        Check(amount >= 0 && Player.Data.Now.gold >= amount, tooLittle);
        Player.Data.Change().gold -= amount;
    }

    /// <summary>Takes coins that were given first, then those that were bought. Some things only bought ones pay for.</summary>
    public void SpendCoin(int amount, EErrCode tooLittle, bool onlyPaid = false)
    {
        var coin = Player.Data.Now.coin ?? new Json_Coin();
        // With free 30, com 20 and paid 50, a price of 60 leaves 0, 0 and 40; with onlyPaid it
        // fails, as 50 is less than 60.
        Check(amount >= 0 && (onlyPaid ? coin.paid : Gems) >= amount, tooLittle);
        coin = Player.Data.Change().coin ??= coin;
        // Has to come before the Takes, which count amount down to 0.
        Features.GemBonuses.Count(this, eCoinBuyUseBonusTrigger.Use, amount);
        if (!onlyPaid)
        {
            Take(ref coin.free, ref amount);
            Take(ref coin.com, ref amount);
        }
        Take(ref coin.paid, ref amount);

        static void Take(ref int from, ref int left)
        {
            int part = Math.Min(from, left);
            from -= part;
            left -= part;
        }
    }

    public void SpendItem(string iname, int amount, EErrCode tooLittle)
    {
        // Without an entry the comparison with null is false, so even an amount of 0 fails; past
        // this line there is an item to change.
        Check(amount >= 0 && Player.Items.Find(iname)?.num >= amount, tooLittle);
        Player.Items.Change(iname)!.num -= amount;
    }

    public void GrantItem(string iname, int amount)
    {
        // Runes are granted one by one. Other items share one entry per name, made at the first
        // grant.
        if (Features.Runes.KindOf(iname) is { } rune)
        {
            for (int i = 0; i < amount; i++) Features.Runes.Grant(this, rune);
            return;
        }
        var item = Player.Items.Change(iname) ?? Player.Items.Add(new Json_Item { iid = Player.NextId(), iname = iname });
        item.num = Sum(item.num, amount);
    }

    public void Grant(RewardType type, string iname, int amount)
    {
        switch (type)
        {
            case RewardType.Item: GrantItem(iname, amount); break;
            case RewardType.Gold: Grant(new Json_Gift { gold = amount }); break;
            case RewardType.Coin: Grant(new Json_Gift { coin = amount }); break;
            // Has to stand before the plain Unit case. The number of shards goes by the rarity in
            // the unit's table entry, not by that of the player's own unit.
            case RewardType.Unit when Player.Owns(iname) && Tables.World.Find<JSON_UnitParam>(iname) is { } known: // who is there already leaves shards
                GrantItem(known.piece, Tables.World.Master.Rarity[known.rare].ch_piece);
                break;
            case RewardType.Unit: GrantUnit(iname); break;
            // Nothing is split: without room for the whole amount, all of it goes to the mail as
            // one gift.
            case RewardType.Artifact when !Features.Artifacts.HasRoomFor(this, amount):
                Post("ARTIFACT_LEFT", dated: false, new Json_Gift { iname = iname, num = amount });
                break;
            case RewardType.Artifact:
                int stars = Tables.World.Find<JSON_ArtifactParam>(iname)?.rini ?? 0;
                for (int i = 0; i < amount; i++) Player.Artifacts.Add(new Json_Artifact { iid = Player.NextId(), iname = iname, rare = stars });
                break;
            case RewardType.ConceptCard:
                Features.Cards.Win(this, iname, amount);
                break;
        }
    }

    /// <summary>Gives what a reward record holds.</summary>
    public void Grant(Json_Gift gift)
    {
        if (!string.IsNullOrEmpty(gift.iname) && gift.num > 0) Grant(KindOf(gift.iname), gift.iname, gift.num);
        if (gift.concept_card is { num: > 0 } card) Grant(RewardType.ConceptCard, card.iname, card.num);
        if (gift is { gold: 0, coin: 0, arenacoin: 0, multicoin: 0, kakeracoin: 0 }) return;
        var data = Player.Data.Change();
        data.gold = Sum(data.gold, gift.gold);
        data.coin ??= new Json_Coin();
        data.coin.free = Sum(data.coin.free, gift.coin);
        data.arenacoin = Sum(data.arenacoin, gift.arenacoin);
        data.multicoin = Sum(data.multicoin, gift.multicoin);
        data.kakeracoin = Sum(data.kakeracoin, gift.kakeracoin);
    }

    /// <summary>Draws one entry, each as likely as its weight says.</summary>
    public static T Draw<T>(IReadOnlyCollection<T> table, Func<T, int> weight)
    {
        // Weights 1, 3 and 6 give a roll from 0 to 9: 0 draws the first, 1 to 3 the second, the
        // rest the third. An entry of weight 0 is never drawn, and weights that add up to 0 throw.
        int left = RandomNumberGenerator.GetInt32(table.Sum(weight));
        return table.First(entry => (left -= weight(entry)) < 0);
    }

    private static RewardType KindOf(string iname) =>
        Tables.World.Find<JSON_ArtifactParam>(iname) is not null ? RewardType.Artifact
        : Tables.World.Find<JSON_ConceptCardParam>(iname) is not null ? RewardType.ConceptCard
        : Tables.World.Find<JSON_UnitParam>(iname) is not null ? RewardType.Unit
        : RewardType.Item;

    /// <summary>
    /// Adds as long, since two ints can overflow, and keeps the result between 0 and int.MaxValue.
    /// </summary>
    private static int Sum(int a, int b) => (int)Math.Clamp((long)a + b, 0, int.MaxValue);
}
