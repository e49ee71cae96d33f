/*
 * Checks the JSON document types: reading by pointer, the life of views, trees built in code, and
 * kinds of numbers. A parsed Document owns its values, and Root and GetArray give views that can
 * be read only until it is disposed. Built trees pass through FastJSON to become plain values and
 * through MiniJSON to become text.
 */
using Vrn.DOM;
using Vrn.DOM.Json;
using Generic = Vrn.DOM.Generic;

namespace VIDA.Tests.Net;

public class JsonDocumentTests
{
    [Fact]
    public void Pointers_find_values_or_give_the_default()
    {
        using var document = Document.Parse("""{"stat":0,"text":"0","a/b":[{"~":1.5}],"big":5000000000}""");
        var root = document.Root;

        // A value of the wrong type gives the default just like a missing one: "/text" holds the
        // string "0", not a number.
        Assert.Equal((0, 1, 1), (root.GetValueByPointer("/stat", 1), root.GetValueByPointer("/none", 1), root.GetValueByPointer("/text", 1)));
        // In a pointer ~1 means a slash and ~0 a tilde. The default's type decides what is read:
        // 5000000000 does not fit an int, so 7 comes back, but it does fit a long.
        Assert.Equal((1.5, 7, 5_000_000_000), (root.GetValueByPointer("/a~1b/0/~0", 0.0), root.GetValueByPointer("/big", 7), root.GetValueByPointer("/big", 7L)));
        Assert.Throws<rapidjson.InvalidPointerError>(() => root.GetValueByPointer("stat", 1));
    }

    [Fact]
    public void Views_fail_once_the_document_is_gone()
    {
        var document = Document.Parse("[1,2]");
        var (root, array) = (document.Root, document.Root.GetArray());
        document.Dispose();
        document.Dispose();

        // The length still answers after disposal; reading an element throws.
        Assert.Equal(2, array.Length);
        Assert.Throws<rapidjson.AlreadyDisposedDocumentError>(() => array[0].ToInt());
        Assert.Throws<rapidjson.AlreadyDisposedDocumentError>(() => root.IsArray());
        Assert.Throws<rapidjson.DocumentParseError>(() => Document.Parse("{"));
    }

    [Fact]
    public void Built_trees_become_plain_values_and_text()
    {
        var tree = new Generic.Object { { "a", 1 }, { "b", new Generic.Array { 2.5, "x", true, default } }, { "big", uint.MaxValue } };
        // A second "a" is added beside the first, not over it: four members, and the lookup finds
        // the 1.
        tree.Add("a", 2);

        Assert.Equal((4, 1), (tree.MemberCount, tree["a"].ToInt()));
        // The whole tree, with its doubled key, cannot be converted, so only its member b goes on.
        Assert.Throws<ArgumentException>(() => Vrn.DOM.FastJSON.Json.Deserialize((Generic.Value)tree));
        var inner = Vrn.DOM.FastJSON.Json.Deserialize(tree["b"]);
        Assert.Equal("[2.5,\"x\",true,null]", Vrn.DOM.MiniJSON.Json.Serialize(inner));
    }

    [Fact]
    public void Number_kinds_say_what_they_hold_exactly()
    {
        static (bool, bool, bool, long) Kind(Generic.Value v) => (v.IsInt(), v.IsLong(), v.IsULong(), v.ToLong());

        // Values made from long or ulong keep to that kind even when small, whereas 4000000000
        // from a uint counts as both, being too big for an int alone.
        Assert.Equal((true, true, false, -1), Kind(-1));
        Assert.Equal((false, true, true, 4_000_000_000), Kind(4_000_000_000u));
        Assert.Equal((false, true, false, 5), Kind(5L));
        Assert.Equal((false, false, true, 5), Kind(5UL));
    }
}
