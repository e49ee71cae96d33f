using System.Globalization;

namespace Content.Tables;

// What lies in the bag, and what can be made of it.
public sealed partial class World
{
    private readonly List<JSON_ItemParam> items = [];
    private readonly List<JSON_RecipeParam> recipes = [];

    private void AddItems()
    {
        foreach (var row in Sheet.Read("Items").Rows)
        {
            Item(row["iname"], row["name"], row["about"], row.Enum<EItemType>("type"), row.Enum<EItemTabType>("tab"), row.Int("rare"), item =>
                (item.val, item.buy, item.sell) = (row.Int("value"), row.Int("buy"), row.Int("sell")));
        }
        foreach (var polish in items.Where(static item => item.type == (int)EItemType.ExpUpEquip)) (polish.enpt, polish.encost) = (polish.val, polish.sell);
        foreach (var row in Sheet.Read("Skills").Rows.Where(static row => row["owner"] == Bag))
        {
            string id = Id(row["skill"]);
            Item("IT_" + id, row["skill"], row["about"], EItemType.Used, EItemTabType.Used, 0, item =>
                (item.skill, item.buy, item.sell, item.invcap) = ($"SK_{Bag}_{id}", 300, 30, 5));
        }
        foreach (var unit in units)
        {
            Item("IT_SHARD_" + unit["id"], $"{unit["name"]}’s Shard", $"Awakens {unit["name"]}. A piece of the tile that was the invitation.",
                EItemType.UnitPiece, EItemTabType.UnitPiece, unit.Int("rare"), static item => item.sell = 100);
        }
        foreach (var row in Sheet.Read("Choices").Rows)
        {
            bool isForCards = row["iname"].StartsWith("IT_STS_", StringComparison.Ordinal);
            Item(row["iname"], row["name"], row["about"], isForCards ? EItemType.ConceptCardSelectItem : EItemType.UnitSelectItem, EItemTabType.Ticket, 3);
        }
        Item(GiftRecieveItemData.CoinItem, "Gems", "The kiln takes them, and so do the better shops.", EItemType.Other, EItemTabType.None, 5,
            static item => (item.icon, item.cap) = ("it_gem", 999_999));
        Item("IT_ATTIC_KEY", "Attic Key", "Opens all doors of one of the first crew, once the front door is open.",
            EItemType.Material, EItemTabType.Material, 4);
        for (int month = 0; month < Months; month++) AddPostcard(month);
        AddStandIns();
        AddStarRecipes();
        for (int make = 0; make < makes.Count; make++) AddMake(make);
    }

    /// <summary>Each month's festival has its own, and its glue holds until the month is over.</summary>
    private void AddPostcard(int month)
    {
        const int Experience = 300;
        var first = FirstDay.AddMonths(month);
        string name = first.ToString("MMMM", CultureInfo.InvariantCulture);
        Item($"IT_POSTCARD_{first:yyMM}", $"{name} Postcard", $"{Experience} experience for a unit. Made for the Setters’ Week. The glue holds until the end of {name}.",
            EItemType.ExpUpUnit, EItemTabType.Used, 2, item =>
            {
                item.icon = "it_postcard_week";
                item.val = Experience;
                item.begin_at = MonthOf(month);
                item.end_at = MonthOf(month, 1);
                item.gallery_view = (int)GalleryVisibilityType.OnlyPossession; // years of them would fill its first pages
            });
    }

    private void Item(
        string iname, string name, string about, EItemType type, EItemTabType tab, int rare, Action<JSON_ItemParam>? more = null)
    {
        var item = new JSON_ItemParam
        {
            iname = iname,
            name = name,
            expr = about,
            type = (int)type,
            tabtype = (int)tab,
            rare = rare,
            cap = 9999,
            invcap = 99,
            eqlv = 1,
            icon = iname.ToLowerInvariant(),
        };
        more?.Invoke(item);
        items.Add(item);
        Say<ItemParam>(iname, name, about);
    }

    /// <summary>What does for others when equipment is made, when a job is learnt, or when artifacts become rarer.</summary>
    private void AddStandIns()
    {
        Item("IT_ODDMENTS", "Oddments", "Stand in for clay, brass and glass when equipment is made. Several of them do for a whole piece of brass or glass.", EItemType.Material, EItemTabType.Material, 1,
            static item => (item.buy, item.sell) = (40, 4));
        Item("IT_HAND_ME_DOWNS", "Hand-me-downs", "Stand in for a piece of clay equipment.", EItemType.Material, EItemTabType.Material, 1,
            static item => (item.buy, item.sell) = (50, 5));
        Filings("Copper", "one or two", 0, 300);
        Filings("Brass", "three", 2, 600);
        Filings("Silver", "four", 3, 1200);

        void Filings(string metal, string diamonds, int rare, int price) => Item("IT_FILINGS_" + Id(metal), metal + " Filings",
            $"Stand in for the pieces of an artifact with {diamonds} diamonds.", EItemType.Material, EItemTabType.Material, rare,
            item => (item.buy, item.sell) = (price, price / 10));
    }

    /// <summary>Another star takes shards of the unit's element.</summary>
    private void AddStarRecipes() => recipes.AddRange(Enum.GetValues<EElement>().Where(static e => e != EElement.None).Select(static element =>
    {
        string name = element.ToString().ToUpperInvariant();
        return new JSON_RecipeParam { iname = "RC_STAR_" + name, cost = 5000, mat1 = "IT_SHARD_" + name, num1 = 10, mat2 = "IT_DOORSTEP", num2 = 1 };
    }));

    private void AddMake(int rank)
    {
        var make = makes[rank];
        string material = "IT_MATERIAL_" + make["make"];
        int price = make.Int("price");
        Item(material, make["material"], "Makes equipment. " + make["about"], EItemType.Material, EItemTabType.Material, Math.Min(rank, 4), item =>
            (item.buy, item.sell, item.encost, item.enpt, item.cmn_type) = (price / 5, price / 50, price / 10, 5 * (rank + 1), (byte)(rank < 3 ? 1 : 0)));
        foreach (var piece in pieces)
        {
            string iname = EquipId(piece, make);
            string effect = piece["effect"];
            int sign = effect.IndexOf('+'), worth = int.Parse(effect[sign..]) * (rank + 1) * (rank + 2) / 4;
            string[] gift = [$"{effect[..sign]}+{Math.Max(worth, 1)}"];
            string skill = Passive("SK_" + iname, gift, piece, flat: true, levels: 0, growth: 1.6); // as many levels as its rarity allows
            Item(iname, $"{make["name"]} {piece["name"]}", FactFirst(Gives(gift, flat: true), piece["about"]), EItemType.Equip, EItemTabType.Equip, Math.Min(rank, 4), item =>
            {
                (item.skill, item.recipe) = (skill, "RC_" + iname);
                (item.eqlv, item.buy, item.sell) = (make.Int("level"), price, price / 10);
                item.cmn_type = (byte)(rank == 0 ? 3 : rank < 3 ? 2 : 0);
            });
            recipes.Add(new JSON_RecipeParam
            {
                iname = "RC_" + iname,
                cost = price,
                mat1 = material,
                num1 = 1 + rank / 2,
                mat2 = rank == 0 ? "" : EquipId(piece, makes[rank - 1]),
                num2 = rank == 0 ? 0 : 1,
            });
        }
    }
}
