/*
 * Turns the metadata, IL and debug symbols of one assembly into CompiledType and CompiledMethod
 * objects that hold names as plain strings. Types walks the type definitions, Read makes a method,
 * ReadBody steps through its IL, and Note sorts what an instruction refers to into calls, reads,
 * writes and mentions. NameOf writes definitions and references alike, since they are matched as
 * text. Types is lazy, so the file and its symbols must stay open until it has been walked to the
 * end.
 */
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Content.Checks.LooseEnds;

/// <summary>Reads the types of one built program.</summary>
internal sealed class ProgramReader(PEReader file, MetadataReader symbols)
{
    // The compiler notes the files of types without code under this mark.
    private static readonly Guid TypeSources = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");

    private const int Call = 0x28, CallVirtual = 0x6F, TypeOf = 0xD0;
    private const int FieldAddress = 0x7C, StoreField = 0x7D, StaticAddress = 0x7F, StoreStatic = 0x80;

    /// <summary>
    /// Tells ReadBody how long an operand is. An opcode's value is a signed short, so a two-byte
    /// code is negative; the mask makes it 0xFE01 for ceq, just as ReadBody puts it together.
    /// </summary>
    private static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value & 0xFFFF, static code => code.OperandType);

    private readonly MetadataReader reader = file.GetMetadataReader();
    private readonly TypeNames names = new();
    /// <summary>
    /// Names by metadata token. The token's top byte tells the table, so a type and a method in the
    /// same row don't collide.
    /// </summary>
    private readonly Dictionary<int, string> known = [];

    public IEnumerable<CompiledType> Types()
    {
        var sources = new List<(EntityHandle Type, string Source)>();
        foreach (var handle in symbols.CustomDebugInformation)
        {
            var about = symbols.GetCustomDebugInformation(handle);
            if (symbols.GetGuid(about.Kind) != TypeSources) continue;
            // The blob is a run of compressed document numbers without a count, so it is read
            // until nothing remains.
            for (var documents = symbols.GetBlobReader(about.Value); documents.RemainingBytes > 0;)
                sources.Add((about.Parent, SourceOf(MetadataTokens.DocumentHandle(documents.ReadCompressedInteger()))));
        }
        // A lookup gives an empty sequence for a type that has no entry, so no test is needed
        // below.
        var silent = sources.ToLookup(static s => s.Type, static s => s.Source);
        // Sources of the types read so far, by name. Metadata lists an outer type before those
        // inside it, so the outer one's source is there when an inner one asks for it.
        var places = new Dictionary<string, string>();
        foreach (var handle in reader.TypeDefinitions)
        {
            var from = reader.GetTypeDefinition(handle);
            // Interfaces and the root of all types have no base.
            string parent = from.BaseType.IsNil ? "" : NameOf(from.BaseType);
            // A base written as Base`2<String,Int32> gives the Base Base`2 and, in GivenToBase,
            // String and Int32. Without type arguments GivenToBase holds one empty string.
            var type = new CompiledType(NameOf(handle), from.Attributes)
            {
                Base = parent == "" ? null : Plain(parent),
                GivenToBase = parent[Plain(parent).Length..].Trim('<', '>').Split(','),
                Interfaces = [.. from.GetInterfaceImplementations().Select(i => Plain(NameOf(reader.GetInterfaceImplementation(i).Interface)))],
            };
            foreach (var field in from.GetFields().Select(reader.GetFieldDefinition))
                type.Fields.Add(new(reader.GetString(field.Name), field.DecodeSignature(names, null), field.Attributes));
            // Methods must be read before the type's source is chosen, because it is chosen from
            // theirs.
            foreach (var method in from.GetMethods()) type.Methods.Add(Read(type, method));
            // Of several parts, the one that bears the type's name.
            type.Source = type.Methods.Select(static method => method.Source).Concat(silent[handle]).Where(IsWritten)
                .OrderByDescending(source => Path.GetFileNameWithoutExtension(source) == type.Short.Split('`')[0]).FirstOrDefault()
                ?? places.GetValueOrDefault(type.Name[..Math.Max(type.Name.LastIndexOf('/'), 0)], ""); // nothing is noted of a type without code inside another
            places[type.Name] = type.Source;
            // Methods without a document, such as abstract ones, take over the type's. Done
            // earlier, this would find the type's source still unset.
            foreach (var method in type.Methods.Where(static method => method.Source == "")) method.Source = type.Source;
            yield return type;
        }
    }

    /// <summary>Without what stands between angle brackets.</summary>
    public static string Plain(string type) => type.IndexOf('`') is var tick and >= 0 && type.IndexOf('<', tick) is var at and >= 0 ? type[..at] : type;

    private CompiledMethod Read(CompiledType owner, MethodDefinitionHandle handle)
    {
        var from = reader.GetMethodDefinition(handle);
        var signature = from.DecodeSignature(names, null);
        var method = new CompiledMethod(owner, reader.GetString(from.Name), Written(signature), from.Attributes)
        {
            Parameters = signature.ParameterTypes.Length,
            Takes = [.. signature.ParameterTypes],
            Marks = [.. from.GetCustomAttributes().Select(MarkOf)],
        };
        var about = symbols.GetMethodDebugInformation(handle.ToDebugInformationHandle());
        // The symbols name no document for a method that spans several; then the first sequence
        // point tells where it begins.
        if (!about.Document.IsNil) method.Source = SourceOf(about.Document);
        else if (!about.SequencePointsBlob.IsNil && about.GetSequencePoints().FirstOrDefault() is { Document.IsNil: false } first) method.Source = SourceOf(first.Document);
        // An address of zero means that there is no body, as in abstract and extern methods.
        if (from.RelativeVirtualAddress != 0) ReadBody(method, file.GetMethodBody(from.RelativeVirtualAddress).GetILReader());
        return method;
    }

    /// <summary>
    /// Operands must be consumed to their exact length, or the next opcode is read from the middle
    /// of one. Literals wait in texts for the next call and are all paired with it: in F("a", "b")
    /// both go to F, but in F("a", G()) the "a" goes to G, which is called first.
    /// </summary>
    private void ReadBody(CompiledMethod method, BlobReader code)
    {
        var texts = new List<string>();
        while (code.RemainingBytes > 0)
        {
            int at = code.ReadByte();
            // 0xFE opens a two-byte opcode; the result has the same form as the keys of Operands.
            if (at == 0xFE) at = at << 8 | code.ReadByte();
            switch (Operands[at])
            {
                case OperandType.InlineNone: break;
                case OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar: code.ReadByte(); break;
                case OperandType.InlineVar: code.ReadInt16(); break;
                case OperandType.InlineI8 or OperandType.InlineR: code.ReadInt64(); break;
                case OperandType.InlineSwitch:
                    int cases = code.ReadInt32();
                    // After the count come as many jump targets of four bytes: three cases skip
                    // twelve.
                    code.Offset += 4 * cases;
                    break;
                // The top byte of the token only marks it as a string; the other three are the
                // place in the heap.
                case OperandType.InlineString: texts.Add(reader.GetUserString(MetadataTokens.UserStringHandle(code.ReadInt32() & 0xFFFFFF))); break;
                case OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok:
                    Note(method, at, MetadataTokens.EntityHandle(code.ReadInt32()));
                    // Constructors and method pointers are noted among the calls too, but they
                    // leave the waiting literals for the next real call. That call has just been
                    // added by Note, so it is the last of Calls.
                    if (at is not (Call or CallVirtual)) break;
                    method.Texts.AddRange(texts.Select(text => (text, method.Calls[^1])));
                    texts.Clear();
                    break;
                // What is left takes four bytes: long branches, Int32 and Single constants, and
                // signatures.
                default: code.ReadInt32(); break;
            }
        }
        // No call follows these, so they get an empty receiver.
        method.Texts.AddRange(texts.Select(static text => (text, "")));
    }

    private void Note(CompiledMethod method, int code, EntityHandle what)
    {
        switch (what.Kind)
        {
            case HandleKind.MethodSpecification:
                var made = reader.GetMethodSpecification((MethodSpecificationHandle)what);
                string generic = NameOf(made.Method);
                // Load<Foo>() mentions Foo together with Load, whose own name shows only
                // placeholders such as !!0.
                foreach (string argument in made.DecodeSignature(names, null)) method.Mentions.Add((Plain(argument), generic));
                method.Calls.Add(generic);
                break;
            case HandleKind.MethodDefinition:
            case HandleKind.MemberReference when reader.GetMemberReference((MemberReferenceHandle)what).GetKind() == MemberReferenceKind.Method:
                method.Calls.Add(NameOf(what));
                break;
            // References to methods were caught by the case above, so a MemberReference that gets
            // here is a field.
            case HandleKind.FieldDefinition or HandleKind.MemberReference:
                // An address may serve both.
                bool writes = code is StoreField or StoreStatic, address = code is FieldAddress or StaticAddress;
                if (writes || address) method.Writes.Add(NameOf(what));
                if (!writes) method.Reads.Add(NameOf(what));
                break;
            default:
                // Only typeof counts as a mention here; casts, new arrays and the like are passed
                // over.
                if (code == TypeOf) method.Mentions.Add((Plain(NameOf(what)), ""));
                break;
        }
    }

    private string NameOf(EntityHandle handle)
    {
        int token = MetadataTokens.GetToken(handle);
        if (!known.TryGetValue(token, out string? name)) known[token] = name = Name(handle);
        return name;
    }

    private string Name(EntityHandle handle)
    {
        switch (handle.Kind)
        {
            case HandleKind.TypeDefinition: return names.GetTypeFromDefinition(reader, (TypeDefinitionHandle)handle, 0);
            case HandleKind.TypeReference: return names.GetTypeFromReference(reader, (TypeReferenceHandle)handle, 0);
            case HandleKind.TypeSpecification: return names.GetTypeFromSpecification(reader, null, (TypeSpecificationHandle)handle, 0);
            case HandleKind.FieldDefinition:
                var field = reader.GetFieldDefinition((FieldDefinitionHandle)handle);
                return $"{NameOf(field.GetDeclaringType())}::{reader.GetString(field.Name)}";
            case HandleKind.MethodDefinition:
                var method = reader.GetMethodDefinition((MethodDefinitionHandle)handle);
                return $"{NameOf(method.GetDeclaringType())}::{reader.GetString(method.Name)}{Written(method.DecodeSignature(names, null))}";
            case HandleKind.MemberReference:
                var member = reader.GetMemberReference((MemberReferenceHandle)handle);
                // Code refers to a member of a generic type through List`1<String>, while the
                // definition is List`1. Plain cuts the arguments off so that both names agree.
                string owner = $"{Plain(NameOf(member.Parent))}::{reader.GetString(member.Name)}";
                return member.GetKind() == MemberReferenceKind.Field ? owner : owner + Written(member.DecodeMethodSignature(names, null));
            default: return "";
        }
    }

    /// <summary>
    /// A generic method with one type parameter that takes a string and returns nothing ends in
    /// `1(String):Void. Parameters and return type keep overloads apart.
    /// </summary>
    private static string Written(MethodSignature<string> signature) =>
        $"{(signature.GenericParameterCount > 0 ? "`" + signature.GenericParameterCount : "")}({string.Join(',', signature.ParameterTypes)}):{signature.ReturnType}";

    private (string Type, string? Text) MarkOf(CustomAttributeHandle handle)
    {
        var mark = reader.GetCustomAttribute(handle);
        string maker = NameOf(mark.Constructor);
        var values = reader.GetBlobReader(mark.Value);
        // An attribute's blob begins with a two-byte mark, and the constructor's arguments follow
        // in order. So a text can be read at once only if it is the first parameter.
        values.ReadInt16(); // the same in all
        return (maker.Split("::")[0], maker.Contains("(String", StringComparison.Ordinal) ? values.ReadSerializedString() : null);
    }

    /// <summary>
    /// Generated files don't count, so a partial type is placed in a part that somebody wrote.
    /// </summary>
    private static bool IsWritten(string source) => source != "" && !source.EndsWith(".g.cs", StringComparison.Ordinal);

    private string SourceOf(DocumentHandle document)
    {
        string path = symbols.GetString(symbols.GetDocument(document).Name).Replace('\\', '/');
        // /work/src/Game/A.cs becomes Game/A.cs, the form in which LostPaths looks for "Game/".
        // The last /src/ counts, so a folder of that name further up does no harm; without one the
        // path stays whole.
        return path.LastIndexOf("/src/", StringComparison.Ordinal) is var at and >= 0 ? path[(at + 5)..] : path;
    }
}
