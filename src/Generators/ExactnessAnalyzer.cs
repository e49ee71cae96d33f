/*
 * Reports TES002, an error, for code in the battle folders that could give different results
 * elsewhere. Each member's body arrives as operation blocks; IsRule picks them by file path and
 * AllowsFractions tells whether floating point is permitted there. Check then walks the operation
 * tree from the top down, asking Instead about each member used and IsFraction about each
 * calculation. The first finding on a branch ends the walk there.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators;

/// <summary>
/// Keeps out of the rules of battles whatever may come out differently on another machine or in another run: clocks, chance of
/// the runtime, floating point and sorts that may swap equal things. Each finding names what to use instead.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ExactnessAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// These texts complete the message of the finding, after its colon, so each is worded as an
    /// instruction.
    /// </summary>
    private const string BattleClock = "count the battle's own time, BattleCore.ClockTimeTotal";
    private const string BattleChance = "draw from the battle's generator, BattleCore.GetRandom()";
    private const string StableSort = "use MySort.Sort, SortUtility.StableSort or OrderBy";
    private const string WholeNumbers = "reckon in whole numbers, or mark the member [Fractions] where the rule itself has fractions";
    private const string NoAngles = "use the four operations and Math.Sqrt, which all machines round alike";

    private static readonly string[] Folders = ["/Battle/Engine/", "/Battle/Units/", "/Battle/Field/", "/Battle/Skills/", "/Battle/Replay/"];
    /// <summary>
    /// Methods of Math and MathF that may be used. Any other method there is reported, Math.Pow for
    /// example, but constants such as Math.PI are not methods and pass.
    /// </summary>
    private static readonly string[] ExactMath = ["Abs", "Ceiling", "Clamp", "DivRem", "Floor", "Max", "Min", "Round", "Sign", "Sqrt", "Truncate"];

    private static readonly DiagnosticDescriptor Rule = new(
        "TES002", "A battle could differ between machines", "'{0}' has no place in the rules of battles: {1}", "Battle", DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationBlockAction(static block =>
        {
            bool fractions = AllowsFractions(block.OwningSymbol);
            foreach (var root in block.OperationBlocks)
                if (IsRule(root.Syntax.SyntaxTree)) Check(block, root, fractions);
        });
    }

    private static bool IsRule(SyntaxTree tree)
    {
        // With the slashes made alike, "C:\x\src\Game\Battle\Units\A.cs" contains both "src/Game/"
        // and "/Battle/Units/" and is checked on Windows as elsewhere.
        string path = tree.FilePath.Replace('\\', '/');
        return path.Contains("src/Game/") && Folders.Any(path.Contains);
    }

    /// <summary>
    /// The mark is looked for on the member, then outwards: from an accessor to its property, then
    /// through the containing types. Marking a class therefore frees everything nested in it. Only
    /// the attribute's name is compared, not its namespace.
    /// </summary>
    private static bool AllowsFractions(ISymbol? symbol) => symbol is not null &&
        (symbol.GetAttributes().Any(static mark => mark.AttributeClass?.Name == "FractionsAttribute") ||
         AllowsFractions((symbol as IMethodSymbol)?.AssociatedSymbol ?? symbol.ContainingType));

    // One finding is enough for an expression: its parts are not looked at again.
    private static void Check(OperationBlockAnalysisContext context, IOperation operation, bool fractions)
    {
        var member = operation switch
        {
            IInvocationOperation call => call.TargetMethod,
            IObjectCreationOperation creation => creation.Constructor,
            IMemberReferenceOperation reference => reference.Member,
            _ => null,
        };
        string? advice = member is null ? null : Instead(member);
        // The mark lifts only this test. Clocks, chance, sorts and inexact Math methods were
        // already looked up above and stay forbidden in marked members.
        if (advice is null && !fractions && operation is IBinaryOperation or ICompoundAssignmentOperation && IsFraction(operation)) advice = WholeNumbers;
        // In "n * 0.5f + m" the addition is reported and the multiplication inside it is not.
        // Another problem within the same expression therefore shows only after the outer one is
        // gone.
        if (advice is not null) context.ReportDiagnostic(Diagnostic.Create(Rule, operation.Syntax.GetLocation(), operation.Syntax.ToString(), advice));
        else foreach (var part in operation.ChildOperations) Check(context, part, fractions);
    }

    /// <summary>
    /// The operands are examined, not the result, so "x &gt; 0.5f" is caught although it yields a
    /// bool. Types from a namespace that ends in Numerics, such as Vector2, count as fractions too.
    /// </summary>
    private static bool IsFraction(IOperation operation) => operation.ChildOperations.Any(static operand =>
        operand.Type is { SpecialType: SpecialType.System_Single or SpecialType.System_Double } or { ContainingNamespace.Name: "Numerics" });

    /// <summary>
    /// The original definition makes List&lt;int&gt; read as "List&lt;T&gt;", so one entry serves
    /// for all lists. Where the name is "_", constructors match as well, so "new Random(5)" is
    /// reported despite its fixed seed.
    /// </summary>
    private static string? Instead(ISymbol member) => (member.ContainingType?.OriginalDefinition.ToDisplayString(), member.Name) switch
    {
        ("System.DateTime" or "System.DateTimeOffset", "Now" or "UtcNow" or "Today") => BattleClock,
        ("System.Environment", "TickCount" or "TickCount64") => BattleClock,
        ("System.Diagnostics.Stopwatch" or "System.TimeProvider" or "Engine.Clock" or "VIDA.TimeManager", _) => BattleClock,
        ("System.Random" or "System.Security.Cryptography.RandomNumberGenerator" or "System.HashCode", _) or ("System.Guid", "NewGuid") => BattleChance,
        ("System.Array" or "System.MemoryExtensions" or "System.Collections.Generic.List<T>", "Sort") => StableSort,
        ("System.Math" or "System.MathF", var name) when member is IMethodSymbol && !ExactMath.Contains(name) => NoAngles,
        _ => null,
    };
}
