/*
 * Turns marked classes into generated MessagePack source. Two streams come in: answers, which get
 * a file of their own and each supply a record, and classes marked as records. Both are joined,
 * every record yields one formatter file, and finally all are gathered for the enum formatters and
 * the resolver's table.
 */
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Generators.Formatters;

/// <summary>Writes a MessagePack formatter for every record marked with the attribute "Wire", and the table of them all.</summary>
[Generator]
internal sealed class FormatterGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var answers = context.SyntaxProvider
            .ForAttributeWithMetadataName(PackedAnswer.Attribute, static (_, _) => true, static (marked, _) => PackedAnswer.Read(marked));
        context.RegisterSourceOutput(answers, static (output, answer) => output.AddSource(answer.Node + ".MP_Response.g.cs", answer.Write()));

        // RecordReader.Read gives null for a class it can't describe yet; such a class gets
        // neither formatter nor table entry.
        var marked = context.SyntaxProvider
            .ForAttributeWithMetadataName(RecordReader.Attribute, static (_, _) => true, static (marked, _) => RecordReader.Read(marked))
            .Where(static record => record is not null);
        var records = marked.Collect().Combine(answers.Select(static (answer, _) => (Record?)answer.Record).Collect())
            .SelectMany(static (all, _) => all.Left.AddRange(all.Right));
        context.RegisterSourceOutput(records, static (output, record) =>
            output.AddSource(record!.Formatter + ".g.cs", FormatterWriter.Write(record)));

        // Only what the table needs is kept, so a change to a record's members that leaves its
        // type, formatter and side types equal doesn't cause the table to be written again.
        var entries = records
            .Select(static (record, _) => (Record: new SideType(record!.Type, record.Formatter, ""), record.Sides))
            .Collect();
        context.RegisterSourceOutput(entries, static (output, all) =>
        {
            // Several records may need the same List type, which must be entered once. Ordinal
            // sorting keeps this part of the output independent of the records' order.
            var sides = all.SelectMany(static e => e.Sides).Distinct().OrderBy(static s => s.Type, System.StringComparer.Ordinal).ToList();
            var sequences = sides.Where(static s => s.Width.Length == 0);
            var enums = sides.Where(static s => s.Width.Length > 0).ToList();
            output.AddSource("EnumFormatters.g.cs", ResolverWriter.Enums(enums));
            output.AddSource("GeneratedResolver.g.cs", ResolverWriter.Table([.. sequences, .. enums, .. all.Select(static e => e.Record)]));
        });
    }
}
