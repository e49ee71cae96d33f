using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Jx;

/// <summary>
/// Reads JSON text straight into records: a key fills the public field of the same name. It is stricter than JSON in places
/// (no true or false, null only for records) and laxer in others (a comma before "}"). Answers and tables rely on these rules, which no library has.
/// </summary>
public static partial class JSONParser
{
    private delegate object? ParseElement(Context ctx, Type? type);

    private static readonly ConcurrentDictionary<Type, Dictionary<string, FieldInfo>> Fields = new();

    public static T parseJSONObject<T>(string text) where T : new()
    {
        var ctx = new Context { src = text };
        object target = new T();
        parseObject(ctx, target);
        End(ctx);
        return (T)target;
    }

    public static T?[] parseJSONArray<T>(string text)
    {
        var ctx = new Context { src = text };
        var read = (T?[])parseArray(ctx, typeof(T))!;
        End(ctx);
        return read;
    }

    private static void End(Context ctx)
    {
        if (skipSpaces(ctx)) throw new InvalidCharacterException(ctx);
    }

    private static bool skipSpaces(Context ctx)
    {
        while (ctx.pos < ctx.src.Length && char.IsWhiteSpace(ctx.src[ctx.pos])) ctx.pos++;
        return ctx.pos < ctx.src.Length;
    }

    /// <summary>Goes to the next character that counts and returns it.</summary>
    private static char forward(Context ctx) => skipSpaces(ctx) ? ctx.src[ctx.pos] : throw new UnexpectedEOFException(ctx);

    private static bool match(Context ctx, char c)
    {
        if (ctx.pos >= ctx.src.Length || ctx.src[ctx.pos] != c) return false;
        ctx.pos++;
        return true;
    }

    private static bool readDigits(Context ctx)
    {
        int begin = ctx.pos;
        while (ctx.pos < ctx.src.Length && char.IsDigit(ctx.src[ctx.pos])) ctx.sb.Append(ctx.src[ctx.pos++]);
        return ctx.pos > begin;
    }

    /// <summary>Leaves the number's text in the buffer; whole numbers drop their fraction and exponent.</summary>
    private static string parseNumber(Context ctx, bool ignoreDecimal)
    {
        ctx.sb.Clear();
        if (match(ctx, '-')) ctx.sb.Append('-');
        if (!readDigits(ctx)) throw new InvalidNumberException(ctx);
        int whole = ctx.sb.Length;
        if (match(ctx, '.'))
        {
            ctx.sb.Append('.');
            if (!readDigits(ctx)) throw new InvalidNumberException(ctx);
        }
        if (match(ctx, 'e') || match(ctx, 'E'))
        {
            ctx.sb.Append('e');
            if (match(ctx, '-')) ctx.sb.Append('-');
            else match(ctx, '+');
            if (!readDigits(ctx)) throw new InvalidNumberException(ctx);
        }
        if (ignoreDecimal) ctx.sb.Length = whole;
        return ctx.sb.ToString();
    }

    private static int parseHex(Context ctx)
    {
        if (ctx.pos >= ctx.src.Length) throw new UnexpectedEOFException(ctx);
        char c = ctx.src[ctx.pos];
        if (!char.IsAsciiHexDigit(c)) throw new InvalidCharacterException(ctx);
        ctx.pos++;
        return char.IsAsciiDigit(c) ? c - '0' : (c | 0x20) - 'a' + 10;
    }

    private static string parseString(Context ctx)
    {
        if (!match(ctx, '"')) throw new InvalidStringException(ctx);
        ctx.sb.Clear();
        while (ctx.pos < ctx.src.Length)
        {
            char c = ctx.src[ctx.pos];
            if (char.IsControl(c)) throw new InvalidCharacterException(ctx);
            ctx.pos++;
            if (c == '"') break;
            ctx.sb.Append(c == '\\' ? parseEscape(ctx) : c);
        }
        return ctx.sb.ToString();
    }

    private static char parseEscape(Context ctx)
    {
        if (ctx.pos >= ctx.src.Length) throw new InvalidStringException(ctx);
        char letter = ctx.src[ctx.pos];
        const string letters = "\"/\\bfnrtu", meanings = "\"/\\\b\f\n\r\t";
        int which = letters.IndexOf(letter);
        if (which < 0) throw new InvalidStringException(ctx);
        ctx.pos++;
        if (letter != 'u') return meanings[which];
        return (char)(parseHex(ctx) << 12 | parseHex(ctx) << 8 | parseHex(ctx) << 4 | parseHex(ctx));
    }

    /// <summary>Reads an object into a record, or skips it when there is none.</summary>
    private static void parseObject(Context ctx, object? target)
    {
        forward(ctx);
        if (!match(ctx, '{')) throw new UnexpectedCharacterException(ctx);
        var fields = target is null ? null : Fields.GetOrAdd(target.GetType(), ReadFields);
        while (true)
        {
            forward(ctx);
            if (match(ctx, '}')) return;
            if (ctx.src[ctx.pos] != '"') throw new UnexpectedCharacterException(ctx);
            string key = parseString(ctx);
            if (key.Length == 0) throw new InvalidKeyException(ctx);
            forward(ctx);
            if (!match(ctx, ':')) throw new UnexpectedCharacterException(ctx);
            forward(ctx);
            if (fields is not null && fields.TryGetValue(key, out var field)) parseField(ctx, target!, field);
            else ignoreValue(ctx, null);
            forward(ctx);
            if (match(ctx, ',')) continue;
            if (match(ctx, '}')) return;
            throw new InvalidCharacterException(ctx);
        }
    }

    private static void parseField(Context ctx, object target, FieldInfo field)
    {
        var type = field.FieldType;
        if (Leaf(type) is { } leaf)
        {
            field.SetValue(target, leaf(ctx, type));
            return;
        }
        if (type.IsValueType) throw new UnsupportedTypeException(ctx);
        // An empty array or object leaves the field as the record made it.
        string empty = type.IsArray ? "[]" : "{}";
        if (string.CompareOrdinal(ctx.src, ctx.pos, empty, 0, 2) == 0) ctx.pos += 2;
        else field.SetValue(target, type.IsArray ? parseArray(ctx, type.GetElementType()) : objectParser(ctx, type));
    }

    /// <summary>The reader of a number or text, else null.</summary>
    private static ParseElement? Leaf(Type type) => type.IsEnum ? null : Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 => static (ctx, _) => int.Parse(parseNumber(ctx, true), CultureInfo.InvariantCulture),
        TypeCode.Int64 => static (ctx, _) => long.Parse(parseNumber(ctx, true), CultureInfo.InvariantCulture),
        TypeCode.Int16 => static (ctx, _) => short.Parse(parseNumber(ctx, true), CultureInfo.InvariantCulture),
        TypeCode.Byte => static (ctx, _) => byte.Parse(parseNumber(ctx, true), CultureInfo.InvariantCulture),
        TypeCode.Single => static (ctx, _) => float.Parse(parseNumber(ctx, false), CultureInfo.InvariantCulture),
        TypeCode.Double => static (ctx, _) => double.Parse(parseNumber(ctx, false), CultureInfo.InvariantCulture),
        TypeCode.String => static (ctx, _) => parseString(ctx),
        _ => null,
    };

    private static object? parseArray(Context ctx, Type? type)
    {
        if (type is null) return parseElements(ctx, ignoreValue, null);
        if (Leaf(type) is { } leaf) return parseElements(ctx, leaf, type);
        if (type.IsArray) return parseElements(ctx, parseInnerArray, type);
        return type.IsValueType ? throw new UnsupportedTypeException(ctx) : parseElements(ctx, objectParser, type);
    }

    private static object? parseInnerArray(Context ctx, Type? type)
    {
        if (string.CompareOrdinal(ctx.src, ctx.pos, "[]", 0, 2) != 0) return parseArray(ctx, type!.GetElementType());
        ctx.pos += 2;
        return Array.CreateInstance(type!.GetElementType()!, 0);
    }

    // Nested arrays share one stack; each remembers how high it was.
    private static Array? parseElements(Context ctx, ParseElement parse, Type? type)
    {
        forward(ctx);
        if (!match(ctx, '[')) throw new InvalidCharacterException(ctx);
        int begin = ctx.ab.Count;
        do
        {
            forward(ctx);
            ctx.ab.Add(parse(ctx, type));
            forward(ctx);
        }
        while (match(ctx, ','));
        if (!match(ctx, ']')) throw new UnexpectedCharacterException(ctx);
        var made = type is null ? null : Array.CreateInstance(type, ctx.ab.Count - begin);
        for (int i = 0; i < made?.Length; i++) made.SetValue(ctx.ab[begin + i], i);
        ctx.ab.RemoveRange(begin, ctx.ab.Count - begin);
        return made;
    }

    private static object? objectParser(Context ctx, Type? type)
    {
        forward(ctx);
        if (match(ctx, 'n'))
        {
            if (ctx.pos + 3 > ctx.src.Length) throw new UnexpectedEOFException(ctx);
            if (string.CompareOrdinal(ctx.src, ctx.pos, "ull", 0, 3) != 0) throw new UnexpectedCharacterException(ctx);
            ctx.pos += 3;
            return null;
        }
        object target = Activator.CreateInstance(type!)!;
        parseObject(ctx, target);
        return target;
    }

    /// <summary>Skips a value. True, false and null are not known here and stay unread, so the next step fails on them.</summary>
    private static object? ignoreValue(Context ctx, Type? type)
    {
        char c = ctx.src[ctx.pos];
        if (c == '"') parseString(ctx);
        else if (c == '{') parseObject(ctx, null);
        else if (c == '[') parseArray(ctx, null);
        else if (c == '-' || char.IsDigit(c)) parseNumber(ctx, false);
        return null;
    }

    private static Dictionary<string, FieldInfo> ReadFields(Type type)
    {
        var fields = new Dictionary<string, FieldInfo>();
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public)) fields.TryAdd(field.Name, field);
        return fields;
    }
}
