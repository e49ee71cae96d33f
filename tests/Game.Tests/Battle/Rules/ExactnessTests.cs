using Generators;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace VIDA.Tests;

public sealed class ExactnessTests
{
    [Theory]
    [InlineData("Engine", "long F() => System.DateTime.UtcNow.Ticks;", "ClockTimeTotal")]
    [InlineData("Units", "int F() => System.Random.Shared.Next();", "GetRandom")]
    [InlineData("Field", "void F(System.Collections.Generic.List<int> all) => all.Sort();", "MySort")]
    [InlineData("Skills", "int F(int hp) => (int)(hp * 0.7f);", "whole numbers")]
    [InlineData("Engine", "[Fractions] double F(double x) => System.Math.Sin(x);", "Math.Sqrt")]
    [InlineData("Engine", "[Fractions] double F(double x) => System.Math.Sqrt(x) / 2;", null)]
    [InlineData("Scene", "double F() => System.Random.Shared.NextDouble() * 2;", null)]
    public async Task The_compiler_keeps_chance_and_fractions_out_of_the_rules(string folder, string member, string? advice)
    {
        var code = CSharpSyntaxTree.ParseText($"class FractionsAttribute : System.Attribute; class Rule {{ {member} }}", path: $"src/Game/Battle/{folder}/Rule.cs");
        var compilation = CSharpCompilation.Create("Rules", [code], [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)]);
        var findings = await compilation.WithAnalyzers([new ExactnessAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        if (advice is null) Assert.Empty(findings);
        else Assert.Contains(advice, Assert.Single(findings).GetMessage(System.Globalization.CultureInfo.InvariantCulture));
    }
}
