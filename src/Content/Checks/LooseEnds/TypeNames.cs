/*
 * Builds type names for System.Reflection.Metadata, which decodes a signature from the inside out
 * and hands over the inner parts as strings made before. ProgramReader matches types by these
 * strings, so a definition and a reference to it from another assembly must read alike. Both
 * therefore leave the assembly out and join outer and inner type with a slash.
 */
using System.Collections.Immutable;
using System.Reflection.Metadata;

namespace Content.Checks.LooseEnds;

/// <summary>Writes types as names. Types within others stand behind a slash.</summary>
internal sealed class TypeNames : ISignatureTypeProvider<string, object?>
{
    public string GetTypeFromDefinition(MetadataReader reader, TypeDefinitionHandle handle, byte rawTypeKind)
    {
        var type = reader.GetTypeDefinition(handle);
        string name = reader.GetString(type.Name);
        // A nested type has no namespace of its own in the metadata; it comes from the outermost
        // type, as in Space.Outer/Inner.
        if (type.GetDeclaringType() is { IsNil: false } outer) return GetTypeFromDefinition(reader, outer, 0) + "/" + name;
        return In(reader.GetString(type.Namespace), name);
    }

    public string GetTypeFromReference(MetadataReader reader, TypeReferenceHandle handle, byte rawTypeKind)
    {
        var type = reader.GetTypeReference(handle);
        string name = reader.GetString(type.Name);
        // Only a nested type has another type as its scope; otherwise the scope tells the assembly
        // or module, which is left out.
        return type.ResolutionScope.Kind == HandleKind.TypeReference
            ? GetTypeFromReference(reader, (TypeReferenceHandle)type.ResolutionScope, 0) + "/" + name
            : In(reader.GetString(type.Namespace), name);
    }

    public string GetTypeFromSpecification(MetadataReader reader, object? context, TypeSpecificationHandle handle, byte rawTypeKind) =>
        reader.GetTypeSpecification(handle).DecodeSignature(this, context);

    /// <summary>
    /// The generic type already bears its tick, which gives List`1&lt;String&gt;;
    /// ProgramReader.Plain looks for that tick before it cuts.
    /// </summary>
    public string GetGenericInstantiation(string genericType, ImmutableArray<string> arguments) => $"{genericType}<{string.Join(',', arguments)}>";
    public string GetArrayType(string element, ArrayShape shape) => $"{element}[{new string(',', shape.Rank - 1)}]";
    public string GetSZArrayType(string element) => element + "[]";
    public string GetByReferenceType(string element) => element + "&";
    public string GetPointerType(string element) => element + "*";
    public string GetPinnedType(string element) => element;
    public string GetModifiedType(string modifier, string unmodified, bool isRequired) => unmodified;
    public string GetFunctionPointerType(MethodSignature<string> signature) => "function";
    /// <summary>
    /// Parameters go by position, since no context with their names is passed in.
    /// </summary>
    public string GetGenericTypeParameter(object? context, int index) => "!" + index;
    public string GetGenericMethodParameter(object? context, int index) => "!!" + index;
    /// <summary>
    /// Gives names without a namespace, such as String or Int32; MarkOf relies on this when it
    /// looks for "(String".
    /// </summary>
    public string GetPrimitiveType(PrimitiveTypeCode code) => code.ToString();

    private static string In(string space, string name) => space == "" ? name : space + "." + name;
}
