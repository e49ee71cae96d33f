/*
 * Describes a class as a Record: which members travel, in what order, how each is coded and how
 * the object is built. Read takes the members from the attribute's keys through Named, or from the
 * class through Declared, and ToMember describes each one. It then decides how the object is built
 * and adds from Sides the enumerations and sequences that need formatters too. Pack builds the
 * same kind of description for an answer that has no class in the source. The results hold text
 * and flags instead of compiler symbols, so the generator can compare them between runs.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Formatters;

/// <summary>Reads from a marked class what its formatter needs to know.</summary>
internal static class RecordReader
{
    public const string Attribute = "VIDA.WireAttribute";

    /// <summary>
    /// Endings of a key that make its member travel blank: "Extra{}" means the member Extra as an
    /// empty map, "Items[{}]" the member Items with each element blank.
    /// </summary>
    private const string BlankMark = "{}", BlankItemsMark = "[{}]";

    /// <summary>Null while the class still lacks a member that the attribute names.</summary>
    public static Record? Read(GeneratorAttributeSyntaxContext context)
    {
        var type = (INamedTypeSymbol)context.TargetSymbol;
        var attribute = context.Attributes[0];
        var keys = Keys(attribute);
        // Keys fix both the choice and the order of the members. "Empty" without keys gives a
        // record with no members, where otherwise all declared ones would be taken.
        var members = keys.Length > 0 || Says(attribute, "Empty") ? Named(type, keys) : [.. Declared(type).Select(m => ToMember(m, type, ""))];
        if (members is null) return null;
        bool byPosition = Says(attribute, "ByPosition");
        // A class without a reachable parameterless constructor must be built from its values. A
        // struct can always start from its default, so it never needs this.
        bool byConstructor = !type.IsValueType && !type.InstanceConstructors.Any(c => c.Parameters.Length == 0 && IsReachable(c));
        // Null also results when no constructor takes exactly the members' types in their order,
        // since the formatter would have nothing to call.
        if (byConstructor && !type.InstanceConstructors.Any(c => Takes(c, members))) return null;
        // A setter with a body may touch other members, so one such settable member is enough to
        // hold back the values of the whole record.
        bool held = byConstructor || members.Any(m => m.Settable && Bases(type).SelectMany(t => t.GetMembers(m.Name)).Any(HasWrittenSetter));
        return new Record(Full(type), NameOf(type) + "Formatter", byPosition ? Form.Array : Form.Map, type.IsValueType, byConstructor, held,
            new EqualList<Member>(members), new EqualList<SideType>(Sides(type, members)));
    }

    /// <summary>A record that doesn't stand in any source yet: a body, and what all answers begin with.</summary>
    public static Record Pack(string type, string formatter, ITypeSymbol body, INamedTypeSymbol head)
    {
        var first = new Member("body", Full(body), Coding.Formatter, "", Settable: true, Fills: false, Starts: false);
        return new Record(type, formatter, Form.Map, IsStruct: false, ByConstructor: false, Held: false,
            new EqualList<Member>([first, .. Declared(head).Select(m => ToMember(m, head, ""))]), new EqualList<SideType>([]));
    }

    private static bool Says(AttributeData attribute, string name) =>
        attribute.NamedArguments.Any(a => a.Key == name && a.Value.Value is true);

    private static string[] Keys(AttributeData attribute) =>
        [.. attribute.ConstructorArguments.Where(a => a.Kind == TypedConstantKind.Array && !a.IsNull)
            .SelectMany(a => a.Values).Select(v => (string)v.Value!)];

    private static List<Member>? Named(INamedTypeSymbol type, string[] keys)
    {
        var members = new List<Member>();
        foreach (string key in keys)
        {
            string mark = key.EndsWith(BlankItemsMark, StringComparison.Ordinal) ? BlankItemsMark
                : key.EndsWith(BlankMark, StringComparison.Ordinal) ? BlankMark : "";
            string name = key.Substring(0, key.Length - mark.Length);
            // The search goes from the class up through its bases and takes the first readable
            // match. Unlike Declared, it also accepts internal members, because they were named on
            // purpose.
            var member = Bases(type).SelectMany(t => t.GetMembers(name)).FirstOrDefault(m => TypeOf(m) is not null && IsReachable(m));
            if (member is null) return null;
            members.Add(ToMember(member, type, mark));
        }
        return members;
    }

    /// <summary>Own properties, those of the base classes, own fields, those of the base classes.</summary>
    private static IEnumerable<ISymbol> Declared(INamedTypeSymbol type)
    {
        var all = Bases(type).SelectMany(OwnDeclared).ToList();
        return all.Where(m => m is IPropertySymbol).Concat(all.Where(m => m is IFieldSymbol));
    }

    private static IEnumerable<ISymbol> OwnDeclared(INamedTypeSymbol type)
    {
        var mark = type.GetAttributes().FirstOrDefault(a => a.AttributeClass?.ToDisplayString() == Attribute)?.ApplicationSyntaxReference;
        // In a partial class only the declaration that bears the attribute counts, so members
        // added in another declaration don't change what travels. A base class without the
        // attribute has no such declaration and gives all its public members.
        var marked = mark?.GetSyntax().FirstAncestorOrSelf<TypeDeclarationSyntax>();
        return type.GetMembers().Where(m =>
            m.DeclaredAccessibility == Accessibility.Public && !m.IsStatic && TypeOf(m) is not null &&
            (marked is null || m.DeclaringSyntaxReferences.Any(r => r.SyntaxTree == marked.SyntaxTree && marked.Span.Contains(r.Span))));
    }

    private static IEnumerable<INamedTypeSymbol> Bases(INamedTypeSymbol type)
    {
        // The walk ends before object or ValueType, which the compiler knows as special types.
        for (var t = type; t is not null && t.SpecialType == SpecialType.None; t = t.BaseType!) yield return t;
    }

    private static ITypeSymbol? TypeOf(ISymbol member) => member switch
    {
        IFieldSymbol { IsConst: false, IsStatic: false } field => field.Type,
        IPropertySymbol { IsIndexer: false, IsStatic: false, GetMethod: not null } property => property.Type,
        _ => null,
    };

    private static Member ToMember(ISymbol member, INamedTypeSymbol owner, string mark)
    {
        var type = TypeOf(member)!;
        // Readonly fields and init-only properties can't be assigned once the object exists, so
        // they don't count as settable.
        bool settable = member is IFieldSymbol { IsReadOnly: false } ||
            member is IPropertySymbol { SetMethod: { IsInitOnly: false } setter } && IsReachable(setter);
        string reader = Reader(type);
        // A mark in the key outranks the type: even an int travels as an empty map if its key ends
        // in "{}".
        var coding = mark switch
        {
            BlankMark => Coding.Blank,
            BlankItemsMark => Coding.BlankItems,
            _ => reader.Length > 0 ? Coding.Direct : Coding.Formatter,
        };
        // Only a readonly field with a list or array qualifies; a property without a setter
        // doesn't.
        bool fills = member is IFieldSymbol { IsReadOnly: true } && Element(type) is not null;
        return new Member(member.Name, Full(type), coding, reader, settable, fills, MayStart(member, owner));
    }

    /// <summary>
    /// "set;" has neither body nor arrow and is harmless to the order of assignment; either of the
    /// two makes it a written setter.
    /// </summary>
    private static bool HasWrittenSetter(ISymbol member) =>
        member is IPropertySymbol { SetMethod: { } setter } && setter.DeclaringSyntaxReferences.Any(static r =>
            r.GetSyntax() is AccessorDeclarationSyntax { Body: not null } or AccessorDeclarationSyntax { ExpressionBody: not null });

    /// <summary>
    /// An empty answer means that the writer has no method of its own, and the value goes through a
    /// formatter. Enumerations end there, as they are not special types themselves, while byte[] is
    /// read in one piece.
    /// </summary>
    private static string Reader(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.System_Boolean => "ReadBoolean",
        SpecialType.System_Byte => "ReadByte",
        SpecialType.System_Int16 => "ReadInt16",
        SpecialType.System_Int32 => "ReadInt32",
        SpecialType.System_UInt32 => "ReadUInt32",
        SpecialType.System_Int64 => "ReadInt64",
        SpecialType.System_Single => "ReadSingle",
        SpecialType.System_String => "ReadString",
        SpecialType.System_DateTime => "ReadDateTime",
        _ when type is IArrayTypeSymbol { ElementType.SpecialType: SpecialType.System_Byte } => "ReadBytes",
        _ => "",
    };

    // A record mostly starts empty; only where it doesn't must the formatter undo something.
    private static bool MayStart(ISymbol member, INamedTypeSymbol owner) =>
        Bases(owner).Any(t => t.InstanceConstructors.Any(c => !c.IsImplicitlyDeclared)) ||
        member.DeclaringSyntaxReferences.Any(r => r.GetSyntax() is
            VariableDeclaratorSyntax { Initializer: not null } or PropertyDeclarationSyntax { Initializer: not null });

    private static IEnumerable<SideType> Sides(INamedTypeSymbol owner, List<Member> members)
    {
        var found = new List<SideType>();
        // Members that travel directly or blank are skipped, as no formatter is ever asked for
        // them.
        foreach (var member in Bases(owner).SelectMany(t => t.GetMembers()))
            if (members.Any(m => m.Name == member.Name && m.Coding == Coding.Formatter) && TypeOf(member) is { } type) Add(type);
        return found.Distinct();

        void Add(ITypeSymbol type)
        {
            if (type.TypeKind == TypeKind.Enum)
            {
                string width = ((INamedTypeSymbol)type).EnumUnderlyingType!.ToDisplayString();
                found.Add(new SideType(Full(type), type.Name + "Formatter", width));
                return;
            }
            if (Element(type) is not { } element) return;
            bool list = type is not IArrayTypeSymbol;
            // So int[] adds nothing, while List<int> and DateTime[] each get an entry.
            if (!list && Reader(element).Length > 0 && element.SpecialType != SpecialType.System_DateTime) return; // built in
            found.Add(new SideType(Full(type), $"global::MessagePack.Formatters.{(list ? "List" : "Array")}Formatter<{Full(element)}>", ""));
            // Nested sequences are followed down to the innermost element: List<Kind[]> with an
            // enumeration Kind adds the list, the array and Kind itself.
            Add(element);
        }
    }

    /// <summary>
    /// A list is recognised by its simple name and single type argument, whatever its namespace.
    /// </summary>
    private static ITypeSymbol? Element(ITypeSymbol type) => type switch
    {
        IArrayTypeSymbol array => array.ElementType,
        INamedTypeSymbol { Name: "List", TypeArguments.Length: 1 } list => list.TypeArguments[0],
        _ => null,
    };

    /// <summary>
    /// Number, types and order of the parameters must agree with the members; their names aren't
    /// compared.
    /// </summary>
    private static bool Takes(IMethodSymbol constructor, List<Member> members) =>
        IsReachable(constructor) && constructor.Parameters.Select(p => Full(p.Type)).SequenceEqual(members.Select(m => m.Type));

    /// <summary>
    /// Generated formatters are compiled into the same project, so internal members are open to
    /// them, but private and merely protected ones aren't.
    /// </summary>
    private static bool IsReachable(ISymbol member) =>
        member.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal or Accessibility.ProtectedOrInternal;

    /// <summary>
    /// The "global::" in front keeps generated code independent of usings and of the namespace it
    /// stands in.
    /// </summary>
    public static string Full(ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>
    /// A nested class carries its outer names, so Inner in Outer becomes "Outer_Inner" and doesn't
    /// clash with an Inner elsewhere.
    /// </summary>
    private static string NameOf(INamedTypeSymbol type) =>
        type.ContainingType is { } outer ? $"{NameOf(outer)}_{type.Name}" : type.Name;
}
