/*
 * Checks the parser that fills the fields of a Record from JSON text, and the escaping of texts
 * that go the other way. The parser accepts less than JSON in some places and more in others, and
 * the cases pin down both sides. Good input is compared field by field; bad input must end in one
 * exact kind of JSONException.
 */
using Jx;

namespace VIDA.Tests.Net;

public class JsonParserTests
{
    /// <summary>
    /// Has a field for each type the tests read, and flag for one that is refused. As n starts at
    /// 7, a field left alone can be told from one set to zero.
    /// </summary>
    private sealed class Record
    {
        public int n = 7;
        public long big;
        public byte b;
        public double real;
        public string? s;
        public int[]? list;
        public string[]? texts;
        public Record? rec;
        public Record[]? recs;
        public bool flag;
    }

    [Fact]
    public void Fills_records_by_field_names()
    {
        var read = JSONParser.parseJSONObject<Record>("""
            { "n":-2.7, "big":5000000000, "real":5e2, "s":"a\"\u00e9\n", "N":1, "unknown":{"deep":[1,2,{"k":"v"}],"empty":[]},
              "list":[1,2.9,3], "texts":["x"], "rec":{"n":5e2,}, "recs":[{"b":200},null,{}] }
            """);

        // Whole numbers drop their fraction, so -2.7 becomes -2. Names are matched by case, so "N"
        // leaves n alone, and unknown keys are skipped with all they contain.
        Assert.Equal((-2, 5_000_000_000, 500.0, "a\"é\n"), (read.n, read.big, read.real, read.s));
        Assert.Equal([1, 2, 3], read.list!);
        Assert.Equal(["x"], read.texts!);
        // An int stops reading at the exponent, so 5e2 gives 5, while the double above gives 500.
        // An empty record inside a list is still created, with its n of 7.
        Assert.Equal((5, 3, 200, null, 7), (read.rec!.n, read.recs!.Length, read.recs[0].b, read.recs[1], read.recs[2].n));
    }

    [Fact]
    public void Empty_lists_and_records_leave_what_is_there()
    {
        var read = JSONParser.parseJSONObject<Record>("{\"list\":[],\"rec\":{},\"n\":3}");

        // Unlike in a list, an empty record in a field creates nothing, and neither does an empty
        // list.
        Assert.Equal((null, null, 3), (read.list, read.rec, read.n));
    }

    /// <summary>
    /// ThrowsAny lets any JSONException through, and IsType then asks for the exact class. Strings
    /// and lists may not be null, true is refused even under an unknown key, and a comma before the
    /// closing bracket fails in a list though it passes in a record.
    /// </summary>
    [Theory]
    [InlineData("{\"n\":\"5\"}", typeof(JSONParser.InvalidNumberException))]
    [InlineData("{\"n\":1.}", typeof(JSONParser.InvalidNumberException))]
    [InlineData("{\"list\":[1,]}", typeof(JSONParser.InvalidNumberException))]
    [InlineData("{\"s\":5}", typeof(JSONParser.InvalidStringException))]
    [InlineData("{\"s\":null}", typeof(JSONParser.InvalidStringException))]
    [InlineData("{\"s\":\"\\x\"}", typeof(JSONParser.InvalidStringException))]
    [InlineData("{\"s\":\"a\tb\"}", typeof(JSONParser.InvalidCharacterException))]
    [InlineData("{\"list\":null}", typeof(JSONParser.InvalidCharacterException))]
    [InlineData("{\"unknown\":true}", typeof(JSONParser.InvalidCharacterException))]
    [InlineData("{\"unknown\":[true]}", typeof(JSONParser.UnexpectedCharacterException))]
    [InlineData("{\"flag\":1}", typeof(JSONParser.UnsupportedTypeException))]
    [InlineData("{\"\":1}", typeof(JSONParser.InvalidKeyException))]
    [InlineData("{\"s\":\"abc", typeof(JSONParser.UnexpectedEOFException))]
    [InlineData("{\"rec\":{", typeof(JSONParser.UnexpectedEOFException))]
    [InlineData("  ", typeof(JSONParser.UnexpectedEOFException))]
    public void Refuses_what_it_does_not_know(string text, Type error) =>
        Assert.IsType(error, Assert.ThrowsAny<JSONParser.JSONException>(() => JSONParser.parseJSONObject<Record>(text)));

    [Fact]
    public void Errors_tell_where_reading_stopped()
    {
        var error = Assert.ThrowsAny<JSONParser.JSONException>(() => JSONParser.parseJSONObject<Record>("{\"n\":1} x"));

        // Counted from zero: the object fills 0 to 6, the blank is 7 and the x is 8.
        Assert.Equal(("at position 8", "{\"n\":1} x"), (error.Message, error.Snippet));
    }

    [Fact]
    public void Escapes_texts_for_hand_written_bodies() => Assert.Equal("a\\/b\\\"c\\n\\u65E5\u0001", JsonEscape.Escape("a/b\"c\n日\u0001"));
}
