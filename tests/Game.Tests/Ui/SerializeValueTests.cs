/*
 * Tests values authored as text but read as another kind, the keyed lists that hold them, and data
 * bound to objects in a hierarchy. A value keeps its authored text beside its current state, so it
 * can be changed and reset. Lists find values by key, while bindings are found by type, starting
 * at the object asked and going up through its parents.
 */
using Type = VIDA.SerializeValue.Type;
using Kind = VIDA.SerializeValue.PropertyType;

namespace VIDA.Tests;

public sealed class SerializeValueTests : GameTest
{
    /// <summary>
    /// Reading converts: -2.7 becomes -2, cut towards zero, and of the numbers 1 is true but 2 is
    /// not. Text may have spaces around a number, yet "12a" counts as 0. An unknown global reads as
    /// false, zero and empty.
    /// </summary>
    [Theory]
    [InlineData(Type.Int, "1", true, 1, 1f, "1")]
    [InlineData(Type.Int, "2", false, 2, 2f, "2")]
    [InlineData(Type.Float, "-2.7", false, -2, -2.7f, "-2.7")]
    [InlineData(Type.String, " 12 ", false, 12, 12f, " 12 ")]
    [InlineData(Type.String, "12a", false, 0, 0f, "12a")]
    [InlineData(Type.Bool, "TRUE", true, 1, 1f, "True")]
    [InlineData(Type.Global, "NoSuchValue", false, 0, 0f, "")]
    public void An_authored_value_reads_as_any_kind(Type type, string text, bool flag, int whole, float real, string words)
    {
        var value = new SerializeValue(type, "k", text);
        Assert.Equal((flag, whole, real, words), (value.v_bool, value.v_int, value.v_float, value.v_string));
    }

    [Fact]
    public void Changes_convert_and_leave_the_authored_text_alone()
    {
        // The value stays an Int, so 3.9 is stored as 3.
        var value = new SerializeValue(Type.Int, "k", "3") { v_float = 3.9f };
        Assert.Equal(3, value.v_int);
        value.v_int = 5;
        Assert.Equal(5, value.v_int);
        // Reset goes back to the authored "3" and drops the 5.
        value.Reset();
        Assert.Equal(3, value.v_int);

        var flag = new SerializeValue("k", true) { v_int = 2 };
        Assert.False(flag.v_bool);
        var vector = new SerializeValue(Type.Vector2, "k", "(1.0, 2.5)");
        Assert.Equal(new Vector2(1, 2.5f), vector.v_Vector2);
        // Three components do not fit a Vector2, and the result is the default rather than the
        // first two.
        Assert.Equal(default, new SerializeValue(Type.Vector2, "k", "(1.0, 2.5, 1.0)").v_Vector2);
    }

    [Fact]
    public void Values_compare_as_the_kind_that_is_asked_for()
    {
        SerializeValue three = new("a", 3), four = new("b", "4");
        // One side is a number and the other text; both are converted to the kind asked for before
        // they are compared.
        Assert.True(four.Greater(Kind.Int, three));
        Assert.True(three.EqualLess(Kind.Float, four));
        Assert.False(four.Greater(Kind.String, three));
        four.Write(three);
        Assert.True(four.Equal(Kind.String, three));
        // Equal as strings, yet not as objects.
        Assert.False(four.Equal(Kind.Object, three));
    }

    [Fact]
    public void A_list_answers_by_key_and_adds_only_what_is_missing()
    {
        var list = new SerializeValueList();
        Assert.Equal((7, 0, ""), (list.GetInt("n", 7), list.GetInt("n"), list.GetString("n")));

        list.SetField("n", 3);
        // AddField leaves an existing key alone and returns its value, 3 instead of 5. SetField
        // does overwrite, without adding a second entry.
        Assert.Equal(3, list.AddField("n", 5)!.v_int);
        list.SetField("n", 1.5f);
        Assert.Equal((1, 1), (list.Count, list.GetInt("n")));

        // NewField adds a second entry under the same key. GetKeys still names it once, and
        // removing "n" takes the older entry, so the 9 comes to light.
        list.NewField(new SerializeValue("n", 9));
        Assert.Equal(["n"], list.GetKeys());
        list.RemoveField("n");
        Assert.Equal(9, list.GetInt("n"));

        var copy = new SerializeValueList(list);
        // The copy has values of its own, so the change does not reach the first list.
        copy.SetField("n", 4);
        Assert.Equal(9, list.GetInt("n"));
    }

    [Fact]
    public void The_nearest_binding_counts_and_an_empty_one_hides_those_above()
    {
        var list = new GameObject("list");
        var row = list.Below("row");
        var name = row.Below("name");
        DataSource.Bind(list, "outer");
        DataSource.Bind(list, 4);
        Assert.Equal("outer", DataSource.FindDataOfClass<string>(name, null));

        // An empty binding ends the search for strings with null, not with the default. The number
        // bound further up is of another type and is still found.
        DataSource.Bind<string?>(row, null);
        Assert.Null(DataSource.FindDataOfClass(name, "default"));
        Assert.Equal(4, DataSource.FindDataOfClass(name, 0));
        Assert.Equal("outer", DataSource.FindDataOfClassAs<IComparable<string>>(list, null));
        Assert.Equal([4, 4], DataSource.FindDataOfClassChildren(list, 0));
    }
}
