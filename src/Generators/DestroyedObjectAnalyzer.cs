using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators;

/// <summary>
/// Finds null tests that miss destroyed engine objects: <c>?.</c>, <c>??</c>, <c>is null</c> and <c>is { }</c> on something that
/// was kept, a field or an element of a list. What a search or a call just returned is alive, so it may be tested freely.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "TES001", "A null test misses destroyed objects", "'{0}' may be a destroyed object, which '{1}' takes for present: use OrNull(), or test it as a condition",
        "Engine", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(static start =>
        {
            if (start.Compilation.GetTypeByMetadataName("Engine.EngineObject") is not { } root) return;
            start.RegisterOperationAction(c => Check(c, ((IConditionalAccessOperation)c.Operation).Operation, "?.", root), OperationKind.ConditionalAccess);
            start.RegisterOperationAction(c => Check(c, ((ICoalesceOperation)c.Operation).Value, "??", root), OperationKind.Coalesce);
            start.RegisterOperationAction(c => Check(c, ((ICoalesceAssignmentOperation)c.Operation).Target, "??=", root), OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(c => CheckPattern(c, (IIsPatternOperation)c.Operation, root), OperationKind.IsPattern);
        });
    }

    private static void CheckPattern(OperationAnalysisContext context, IIsPatternOperation test, INamedTypeSymbol root)
    {
        var pattern = test.Pattern is INegatedPatternOperation not ? not.Pattern : test.Pattern;
        bool asksForNull = pattern is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } };
        bool asksForAny = pattern is IRecursivePatternOperation { PropertySubpatterns.Length: 0, DeconstructionSubpatterns.Length: 0 } any &&
                          SymbolEqualityComparer.Default.Equals(any.MatchedType, test.Value.Type);
        if (asksForNull || asksForAny) Check(context, test.Value, asksForNull ? "is null" : "is { }", root);
    }

    private static void Check(OperationAnalysisContext context, IOperation value, string test, INamedTypeSymbol root)
    {
        while (value is IConversionOperation conversion) value = conversion.Operand;
        if (!IsKept(value) || !DerivesFrom(value.Type, root)) return;
        context.ReportDiagnostic(Diagnostic.Create(Rule, value.Syntax.GetLocation(), value.Syntax.ToString(), test));
    }

    private static bool IsKept(IOperation value) => value switch
    {
        IFieldReferenceOperation or IArrayElementReferenceOperation => true,
        IPropertyReferenceOperation { Property: { IsIndexer: true } } => true,
        IPropertyReferenceOperation { Property: var property } => IsAutomatic(property),
        _ => false,
    };

    private static bool IsAutomatic(IPropertySymbol property) =>
        property.ContainingType.GetMembers().OfType<IFieldSymbol>().Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, property));

    private static bool DerivesFrom(ITypeSymbol? type, INamedTypeSymbol root)
    {
        if (type is ITypeParameterSymbol parameter) return parameter.ConstraintTypes.Any(constraint => DerivesFrom(constraint, root));
        for (; type is not null; type = type.BaseType)
            if (SymbolEqualityComparer.Default.Equals(type, root)) return true;
        return false;
    }
}
