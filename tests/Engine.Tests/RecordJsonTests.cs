/*
 * Checks the JSON that RecordJson writes for plain classes and what it accepts when reading.
 * Fields are written, those of the base class first; properties, NonSerialized fields and object
 * references are left out. The private classes at the end each exist to show one of these rules.
 */
using System.Text.Json;

namespace Engine.Tests;

public sealed class RecordJsonTests
{
    [Fact]
    public void Records_are_written_whole_and_in_order()
    {
        var record = new Save { Name = "a\"é", Speed = 2, Kind = LogKind.Message, Items = [new Item { Count = 1 }], Big = 1e20 };
        // Nulls are written as empty values: a text as "", a list as [], and One as a new Item
        // with its default Count of 7.
        const string text = """{"Id":0,"Name":"a\"é","Speed":2.0,"Big":1.0E+20,"Kind":3,"On":false,"Items":[{"Count":1,"Text":""}],"Numbers":[],"One":{"Count":7,"Text":""}}""";

        Assert.Equal(text, RecordJson.Write(record));
        var back = RecordJson.Read<Save>(text);
        Assert.Equal((record.Name, 2f, 1, 7), (back.Name, back.Speed, back.Items![0].Count, back.One!.Count));
    }

    [Fact]
    public void Missing_null_and_unknown_members_change_nothing()
    {
        // The null leaves Count at 7, and "count" is unknown because case matters.
        var record = RecordJson.Read<Item>("""{"Count":null,"Other":[1,{}],"count":3}""");
        Assert.Equal((7, null), (record.Count, record.Text));
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"Count\":\"x\"}")]
    [InlineData("{\"Count\":1")]
    public void Broken_texts_throw(string text) => Assert.Throws<JsonException>(() => RecordJson.Read<Item>(text));

    /// <summary>
    /// Next is null here, so the refusal comes from the type itself and not from an endless chain
    /// of objects.
    /// </summary>
    [Fact]
    public void A_record_that_holds_its_own_kind_is_refused() =>
        Assert.Throws<NotSupportedException>(() => RecordJson.Write(new Endless()));

    private class Head
    {
        public int Id;
    }

    private sealed class Save : Head
    {
        public string? Name;
        public float Speed;
        public double Big;
        public LogKind Kind;
        public bool On;
        public Item[]? Items;
        public List<int>? Numbers;
        public Item? One;
        [NonSerialized] public int Hidden;
        public GameObject? Object;
        public int Computed => 5;
    }

    private sealed class Item
    {
        public int Count = 7;
        public string? Text;
    }

    private sealed class Endless
    {
        public Endless? Next;
    }
}
