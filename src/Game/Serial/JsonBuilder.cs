using System.Globalization;
using System.Text;

namespace VIDA;

/// <summary>Writes large records as JSON without spaces, all into one text. For a few members, <see cref="JsonText"/> is shorter.</summary>
internal sealed class JsonBuilder
{
    private readonly StringBuilder text = new();
    private bool isFirst = true;

    public override string ToString() => text.ToString();

    public JsonBuilder Member(string key, long value)
    {
        Key(key);
        text.Append(CultureInfo.InvariantCulture, $"{value}");
        return this;
    }

    public JsonBuilder Member(string key, bool value) => Member(key, value ? 1 : 0);

    public JsonBuilder Text(string key, string? value)
    {
        Key(key);
        text.Append(JsonText.Quote(value));
        return this;
    }

    public JsonBuilder Numbers(string key, IEnumerable<long> values)
    {
        Open(key, '[');
        foreach (long value in values) Item(value.ToString(CultureInfo.InvariantCulture));
        return Close(']');
    }

    /// <summary>Members, or an item of a list, that are text already.</summary>
    public JsonBuilder Item(string written)
    {
        Comma();
        text.Append(written);
        return this;
    }

    /// <summary>Begins an object or list, as a member or, without a key, as an item.</summary>
    public JsonBuilder Open(char bracket)
    {
        Comma();
        text.Append(bracket);
        isFirst = true;
        return this;
    }

    public JsonBuilder Open(string key, char bracket)
    {
        Key(key);
        text.Append(bracket);
        isFirst = true;
        return this;
    }

    public JsonBuilder Close(char bracket)
    {
        text.Append(bracket);
        isFirst = false;
        return this;
    }

    private void Key(string key)
    {
        Comma();
        text.Append('"').Append(key).Append("\":");
    }

    private void Comma()
    {
        if (!isFirst) text.Append(',');
        isFirst = false;
    }
}
