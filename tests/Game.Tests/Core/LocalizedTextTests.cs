/*
 * Runs LocalizedText and Written against tables written to a temporary folder. The constructor
 * points Paths.Data there and writes a first English table; a test adds or replaces tables through
 * Write and then looks up keys, which loads the tables on demand. Language, connection mode,
 * hosting and data path are static, so Dispose restores or resets them before it deletes the
 * folder. Tests that depend on today's date go online and set the server's time first.
 */
using JSONParser = Jx.JSONParser;

namespace VIDA.Tests;

public sealed class LocalizedTextTests : GameTest
{
    /// <summary>
    /// Kept from before the constructor changes anything, since field initialisers run ahead of its
    /// body.
    /// </summary>
    private readonly string before = Paths.Data;
    private readonly Network.EConnectMode mode = Network.Mode;
    private readonly Hosting hosting = Network.Hosting;
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public LocalizedTextTests()
    {
        Paths.Data = folder;
        GameUtility.Config_Language = "english";
        // Holds the odd cases at once: a note after a semicolon, three kinds of line end, a tab
        // inside a text, a key without text, a line without a tab, a key given twice and a format
        // with a stray brace.
        Write("english/sys", "; a note\nOK\tFine<br>then\r\nTAB\ta\tb\rEMPTY\t\nNOTAB\n\nA.B\tdotted\nTWICE\t1\nTWICE\t2\nSUM\t{0:N1} of {1}\nBAD\t{ {0}\n");
    }

    public override void Dispose()
    {
        (Paths.Data, Network.Mode, Network.Hosting) = (before, mode, hosting);
        GameUtility.ShowEnumOnly = false;
        GameUtility.Config_Language = "english";
        // Paths.Data no longer points here by now, so nothing is looked up in a folder that is
        // gone.
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// The first dot parts table from key, so A.B is a key in sys. Of a key given twice the later
    /// text wins. Where the table exists but has no text, the key comes back without the table's
    /// name; where the table is missing too, it comes back whole.
    /// </summary>
    [Theory]
    [InlineData("sys.OK", "Fine\nthen")]
    [InlineData("sys.TAB", "a\tb")]
    [InlineData("sys.A.B", "dotted")]
    [InlineData("sys.TWICE", "2")]
    [InlineData("sys.EMPTY", "EMPTY", false)]
    [InlineData("sys.NOTAB", "NOTAB", false)]
    [InlineData("none.OK", "none.OK", false)]
    [InlineData("plain", "plain", false)]
    [InlineData("", "", false)]
    public void Keys_find_their_text(string key, string text, bool exists = true)
    {
        Assert.Equal(text, LocalizedText.Get(key, out bool found));
        Assert.Equal(exists, found);
    }

    [Fact]
    public void Values_are_put_in_as_the_player_s_language_writes_them()
    {
        Write("german/sys", "SUM\t{0:N1} von {1}");
        Assert.Equal("1.5 of x", LocalizedText.Get("sys.SUM", 1.5, "x"));
        // A format that can't be filled is returned as it stands instead of throwing.
        Assert.Equal("{ {0}", LocalizedText.Get("sys.BAD", 1));
        GameUtility.Config_Language = "german";
        // Drops the English table from memory, so that the next look-up reads the German one.
        LocalizedText.UnloadAll();
        Assert.Equal("1,5 von x", LocalizedText.Get("sys.SUM", 1.5, "x"));

        // A language without tables leads to the English path.
        GameUtility.Config_Language = "klingon";
        Assert.Equal("Loc/english/sys", LocalizedText.ComposeTablePath("sys"));
    }

    /// <summary>
    /// With two forms, 1 takes the first and the other numbers here the second, 0 included. A #
    /// stands for the number, with its groups, and a form without it leaves the number out: 1 gives
    /// once, 1200 gives 1,200 times.
    /// </summary>
    [Theory]
    [InlineData("{0} {0:gem|gems}", 1, "1 gem")]
    [InlineData("{0} {0:gem|gems}", 0, "0 gems")]
    [InlineData("{0} {0:gem|gems}", 12500, "12,500 gems")]
    [InlineData("Win {0:once|# times}", 1, "Win once")]
    [InlineData("Win {0:once|# times}", 1200, "Win 1,200 times")]
    [InlineData("in {0:0}", 2026, "in 2026")]
    [InlineData("10 {0:MMM}", 6, "10 Jun")]
    [InlineData("{0:1er|#} juil.", 1, "1er juil.")] // as in French
    [InlineData("{0:1er|#} juil.", 21, "21 juil.")]
    [InlineData("{0:00}", 6, "06")]
    public void Numbers_stand_in_groups_and_choose_the_word_after_them(string text, int number, string written)
    {
        Write("english/count", "K\t" + text);
        Assert.Equal(written, LocalizedText.Get("count.K", number));
    }

    /// <summary>
    /// Seen from 28 December 2026, 3 January can only be the coming one. 3 December 2027 is over
    /// eleven months off and could be taken for the one just past, so it gets its year.
    /// </summary>
    [Theory]
    [InlineData(2027, 1, "3 Jan 17:04")]
    [InlineData(2027, 12, "3 Dec 2027 17:04")]
    public void A_date_has_its_year_only_where_it_could_be_taken_for_another(int year, int month, string written)
    {
        Write("english/sys", "DATE\t{0} {1:MMM}\nDATE_WITH_YEAR\t{0} {1:MMM} {2:0}");
        Network.Mode = Network.EConnectMode.Online; // or the device’s clock counts
        Network.SetServerTime(TimeManager.FromDateTime(new DateTime(2026, 12, 28)));
        Assert.Equal(written, Written.Moment(new DateTime(year, month, 3, 17, 4, 0)));
    }

    /// <summary>
    /// Now is 28 December. 23:59:59 and the midnight after it are both told as 24:00 of the 30th,
    /// so that the last day isn't named one too late. The end on the 27th is already past and goes
    /// without the note about the server's hours.
    /// </summary>
    [Theory]
    [InlineData("2026-12-30 17:04:00", "30 Dec 17:04 there")]
    [InlineData("2026-12-30 23:59:59", "30 Dec 24:00 there")]
    [InlineData("2026-12-31 00:00:00", "30 Dec 24:00 there")]
    [InlineData("2026-12-27 17:04:00", "27 Dec 17:04")]
    public void An_end_to_come_is_told_by_the_clock_of_a_friend_and_midnight_ends_the_day(string end, string written)
    {
        // PERIOD takes the month first and the day second, the other way round from DATE, yet both
        // must come out alike.
        Write("english/sys", "DATE\t{0} {1:MMM}\nSERVER_HOURS\t{0} there\nPERIOD\t{1} {0:MMM} {2:00}:{3:00}");
        (Network.Mode, Network.Hosting) = (Network.EConnectMode.Online, Hosting.AtFriends);
        Network.SetServerTime(TimeManager.FromDateTime(new DateTime(2026, 12, 28)));
        var moment = DateTime.Parse(end, System.Globalization.CultureInfo.InvariantCulture);
        Assert.Equal((written, written), (Written.End(moment), Written.Dated("sys.PERIOD", moment)));
    }

    [Fact]
    public void Old_tables_make_room_unless_they_are_pinned()
    {
        // quest, help and contact have about 150,000 characters apiece. huge alone is larger than
        // the 307,200 bytes (300 × 1024) named in the warning.
        foreach (string name in new[] { "quest", "help", "contact" }) Write("english/" + name, "K\t" + new string('x', 150_000));
        Write("english/huge", "K\t" + new string('x', 310_000));
        // LoadTable pins quest; the look-ups below load their tables without pinning them.
        LocalizedText.LoadTable("quest");
        foreach (string key in new[] { "sys.OK", "help.K", "contact.K" }) LocalizedText.Get(key);
        Assert.Equal(["quest", "sys", "help", "contact"], Loaded);

        // The unpinned tables go, and huge is loaded all the same, with a warning. The pinned
        // quest stays until UnloadTable.
        LocalizedText.Get("huge.K");
        Assert.Equal(["quest", "huge"], Loaded);
        Assert.Contains("Warning: It needs to extend to buffer size. : 307,200 Bytes", Log);
        LocalizedText.UnloadTable("quest");
        Assert.Equal(["huge"], Loaded);
    }

    [Fact]
    public void Entries_of_a_named_language_are_told_from_missing_ones()
    {
        Write("french/names", "A\tÉpée\r\nB\t\r\n");
        // UlmyGet names language and table itself, whatever the player's language is. TrimEnd
        // allows for a carriage return left over from the line end.
        Assert.Equal("Épée", LocalizedText.UlmyGet("french", "names", "A", out bool found).TrimEnd('\r'));
        Assert.True(found);
        // A key without text counts as missing, but here it comes back with its table's name,
        // unlike in Get.
        Assert.Equal("names.B", LocalizedText.UlmyGet("french", "names", "B", out found));
        Assert.False(found);
        Assert.Equal("names.C", LocalizedText.UlmyGet("french", "names", "C"));
    }

    [Fact]
    public void Live_values_replace_their_tags()
    {
        GlobalVars.BeforeCoin = 12;
        // A lone < is no tag and stays.
        Assert.Equal("12 < 13, 0", LocalizedText.ReplaceTag("<before_coin> < 13, <photon_err>"));

        var product = new BuyCoinProductParam();
        product.Deserialize(new JSON_BuyCoinProductParam { iname = "PURSE", title = "A purse" });
        GameManager.Instance.MasterParam.AddBuyCoinProductDictionary("PURSE", product);
        GlobalVars.SelectedProductIname = "PURSE";
        // Nothing describes the product yet, so the tag for the description is left standing.
        Assert.Equal("Buy A purse? <selecter_desc>", LocalizedText.ReplaceTag("Buy <selected_product>? <selecter_desc>"));

        // The server describes what the table doesn't.
        var sold = new ProductParam();
        // The description holds a tag of its own, which must be replaced as well: <before_coin>
        // becomes 12.
        sold.Deserialize(new() { product_id = "purse", name = "A bag", description = "Full of coins on top of <before_coin>" }, null, null);
        PaymentManager.Instance.ProductMasters = [sold];
        PaymentManager.Instance.OnUpdateProductDetails([new("purse", "", "", "1", "EUR", 1)]);
        GlobalVars.SelectedProductID = "purse";
        Assert.Equal("Buy A purse? Full of coins on top of 12", LocalizedText.ReplaceTag("Buy <selected_product>? <selecter_desc>"));
        GlobalVars.SelectedProductIname = GlobalVars.SelectedProductID = null;
    }

    [Fact]
    public void A_lasting_sale_takes_its_name_from_its_own_table()
    {
        const string Row = """{"pk":1,"fields":{"product_id":"GEMS","name":"raw","description":"as sent","condition_type":1,"condition_value":" 3 "}}""";
        // The table has a name for GEMS but no description, so the name comes from here and the
        // description from the row.
        Write("french/LocalizedProductSaleParam", "VIDA_ProductSaleParam_GEMS_NAME\tGems, and some more\n");
        var sale = new ProductSaleParam();
        Assert.True(sale.Deserialize("french", JSONParser.parseJSONObject<JSON_ProductSaleParam>(Row)));
        // The condition keeps its value as sent, blanks included, and still reads as the number 3.
        Assert.Equal(("Gems, and some more", "as sent", new(ProductSaleParam.Constrict.Type.TimesAMonth, " 3 "), 3),
            (sale.Name, sale.Description, sale.Condition, sale.Condition.valueInt));
        Assert.False(sale.Deserialize("french", null));
    }

    private static IEnumerable<string> Loaded => LocalizedText.Tables.Select(t => t.TableID);

    /// <summary>
    /// Replaces the whole file: a test that writes english/sys loses the constructor's entries.
    /// </summary>
    private void Write(string path, string text)
    {
        string file = Path.Combine(folder, "Resources", "Loc", path + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
