/*
 * Reports TES001 where a null test is made on a kept value whose type can be a destroyed engine
 * object. Initialize looks up the engine's root class once per compilation and registers one
 * callback for each kind of test. Patterns go through CheckPattern first, to sort out those that
 * really ask for null, while the other tests go straight to Check. Check reports only if IsKept
 * accepts the expression and Destroyable covers its type. The callbacks may run at the same time
 * and share one Destroyable.
 */
using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators;

/// <summary>
/// Finds null tests that miss destroyed engine objects: <c>?.</c>, <c>??</c>, <c>is null</c>, <c>is { }</c> and <c>is Kind x</c>
/// on something that was kept, a field or an element of a list. An interface counts if engine objects of the same project have it. What a search or a call just returned is alive, so it may be tested freely.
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
            // Without the engine's root class in the compilation nothing can be destroyed in this
            // sense, so no callback is registered at all.
            if (start.Compilation.GetTypeByMetadataName("Engine.EngineObject") is not { } found) return;
            var root = new Destroyable(found, start.Compilation.Assembly);
            start.RegisterOperationAction(c => Check(c, ((IConditionalAccessOperation)c.Operation).Operation, "?.", root), OperationKind.ConditionalAccess);
            start.RegisterOperationAction(c => Check(c, ((ICoalesceOperation)c.Operation).Value, "??", root), OperationKind.Coalesce);
            start.RegisterOperationAction(c => Check(c, ((ICoalesceAssignmentOperation)c.Operation).Target, "??=", root), OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(c => CheckPattern(c, (IIsPatternOperation)c.Operation, root), OperationKind.IsPattern);
        });
    }

    private static void CheckPattern(OperationAnalysisContext context, IIsPatternOperation test, Destroyable root)
    {
        // One "not" is taken off, so "is not null" is treated like "is null" and reported under
        // that name.
        var pattern = test.Pattern is INegatedPatternOperation not ? not.Pattern : test.Pattern;
        bool asksForNull = pattern is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } };
        // Only an empty "{ }" of the value's own type is a mere null test. With a property inside,
        // as in "{ Length: 0 }", or with another type, it asks for more and isn't counted here.
        bool asksForAny = pattern is IRecursivePatternOperation { PropertySubpatterns.Length: 0, DeconstructionSubpatterns.Length: 0 } any &&
                          SymbolEqualityComparer.Default.Equals(any.MatchedType, test.Value.Type);
        // For "is Kind x" the kind asked for must be covered, and Check then wants the same of the
        // value's own type. "var x" matches null as well, so MatchesNull leaves it out.
        if (asksForNull || asksForAny) Check(context, test.Value, asksForNull ? "is null" : "is { }", root);
        else if (pattern is IDeclarationPatternOperation { MatchesNull: false, MatchedType: { } kind } && root.Covers(kind)) Check(context, test.Value, "is " + kind.Name, root);
    }

    /// <summary>
    /// Conversions are peeled off first, so that a field cast to object is still judged as the
    /// field it is, by its declared type.
    /// </summary>
    private static void Check(OperationAnalysisContext context, IOperation value, string test, Destroyable root)
    {
        while (value is IConversionOperation conversion) value = conversion.Operand;
        if (!IsKept(value) || !root.Covers(value.Type)) return;
        context.ReportDiagnostic(Diagnostic.Create(Rule, value.Syntax.GetLocation(), value.Syntax.ToString(), test));
    }

    /// <summary>
    /// Locals, parameters and method results fall to the last case and are not reported. A property
    /// counts only if it stores its value itself, since a computed one may have just searched for
    /// it.
    /// </summary>
    private static bool IsKept(IOperation value) => value switch
    {
        IFieldReferenceOperation or IArrayElementReferenceOperation => true,
        IPropertyReferenceOperation { Property: { IsIndexer: true } } => true,
        IPropertyReferenceOperation { Property: var property } => IsAutomatic(property),
        _ => false,
    };

    /// <summary>
    /// An automatic property is known by the hidden field that the compiler ties to it: "Unit U {
    /// get; set; }" has one, "Unit U =&gt; Find()" has none.
    /// </summary>
    private static bool IsAutomatic(IPropertySymbol property) =>
        property.ContainingType.GetMembers().OfType<IFieldSymbol>().Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, property));

    /// <summary>The types whose objects can be destroyed.</summary>
    private sealed class Destroyable
    {
        private readonly INamedTypeSymbol root;
        private readonly Lazy<HashSet<ISymbol>> interfaces;

        public Destroyable(INamedTypeSymbol root, IAssemblySymbol project)
        {
            this.root = root;
            // Collecting these means walking through all types of the project, so it waits until
            // an interface is first asked about, and Lazy lets parallel callbacks share the
            // result. Interfaces from elsewhere are left out, or one engine class with IDisposable
            // would make every IDisposable field suspect. Original definitions let all
            // constructions of a generic interface count as one.
            interfaces = new Lazy<HashSet<ISymbol>>(() => new HashSet<ISymbol>(TypesIn(project.GlobalNamespace).Where(DerivesFromRoot)
                .SelectMany(static type => type.AllInterfaces).Where(one => SymbolEqualityComparer.Default.Equals(one.ContainingAssembly, project))
                .Select(static one => one.OriginalDefinition), SymbolEqualityComparer.Default));
        }

        /// <summary>
        /// A type parameter is covered as soon as one of its constraints is, so "T : Unit" counts
        /// if Unit does, and an unconstrained T doesn't. A missing type ends in DerivesFromRoot,
        /// which answers false.
        /// </summary>
        public bool Covers(ITypeSymbol? type) => type switch
        {
            ITypeParameterSymbol parameter => parameter.ConstraintTypes.Any(Covers),
            { TypeKind: TypeKind.Interface } => interfaces.Value.Contains(type.OriginalDefinition),
            _ => DerivesFromRoot(type),
        };

        private bool DerivesFromRoot(ITypeSymbol? type)
        {
            // The walk begins with the type itself, so the root class counts too.
            for (; type is not null; type = type.BaseType)
                if (SymbolEqualityComparer.Default.Equals(type, root)) return true;
            return false;
        }

        private static IEnumerable<INamedTypeSymbol> TypesIn(INamespaceOrTypeSymbol place)
        {
            foreach (var member in place.GetMembers().OfType<INamespaceOrTypeSymbol>())
            {
                if (member is INamedTypeSymbol type) yield return type;
                // Going into types as well as namespaces also finds nested classes.
                foreach (var inner in TypesIn(member)) yield return inner;
            }
        }
    }
}
