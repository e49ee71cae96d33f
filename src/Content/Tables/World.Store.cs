/*
 * Turns the rows of the Wares sheet into the JSON text of the shop's price list, after building a
 * separate master to look up titles and the names of items.
 */
using System.Globalization;
using System.Text.Json;

namespace Content.Tables;

// The gem shop's prices, which only the server knows.
public sealed partial class World
{
    [File(ServerTables.Folder + "Wares.json")]
    private static string WaresForServer()
    {
        var master = Make().Master;
        // Titles of single products and of step-up stages share one lookup by product id; an id
        // found twice makes ToDictionary throw.
        var titles = master.BuyCoinProduct.Select(static product => (product.product_id, product.title))
            .Concat(master.BuyCoinStepUp.SelectMany(static stairs => stairs.products).Select(static step => (step.product_id, step.title))).ToDictionary();
        // A title comes from the row first, then from the product with the prefixed id; a row with
        // neither stops the build. In "grows", "5*300" becomes Level 5 and Gems 300, and "holds"
        // has the same shape with an item's name, which the master must know.
        return JsonSerializer.Serialize(Sheet.Read("Wares").Rows.Select(row => new
        {
            Id = "tessaril." + row["id"], Tab = row["tab"], Price = row.Int("price"), Paid = row.Int("paid"), Free = row.Int("free"), More = row.Int("more"),
            Title = row.Find("title") ?? titles.GetValueOrDefault("tessaril." + row["id"]) ?? throw row.Wrong("is neither a bundle nor a product"),
            Image = row.Find("image"), About = row.Find("image") is { } image ? "sys.STORE_ABOUT_" + image.ToUpperInvariant() : null,
            Limit = row.Int("limit"), Renews = row.Find("renews"), Level = row.Int("level"), Off = row.Int("off"),
            With = row.Find("with") is { } other ? "tessaril." + other : null,
            Grows = row.List("grows").Select(static step => step.Split('*')).Select(static step => new { Level = int.Parse(step[0]), Gems = int.Parse(step[1]) }),
            Holds = row.List("holds").Select(static thing => thing.Split('*')).Select(thing => new
            {
                iname = master.Item.FirstOrDefault(item => item.iname == thing[0])?.iname ?? throw row.Wrong($"holds {thing[0]}, which is not there"),
                num = int.Parse(thing[1], CultureInfo.InvariantCulture),
            }),
        }));
    }
}
