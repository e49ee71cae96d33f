using System;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>
/// Writes down which sources the game was built from, so that two games can tell whether they follow the same rules. The compiler's own mark
/// of an assembly won't do: it differs with the folder, the system and the kind of build.
/// </summary>
[Generator]
internal sealed class RulesMark : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        // Not while somebody types: only a real build needs it.
        context.RegisterImplementationSourceOutput(context.CompilationProvider, static (output, game) =>
        {
            using var digest = SHA256.Create();
            // What the build itself writes names commits and kinds of builds. The order of files is up to the disk, and line ends to the checkout.
            var files = game.SyntaxTrees
                .Where(static tree => tree.FilePath.Replace('\\', '/') is var path && !path.Contains("/obj/") && !path.EndsWith(".g.cs", StringComparison.Ordinal))
                .Select(tree => Convert.ToBase64String(digest.ComputeHash(Encoding.UTF8.GetBytes(tree.GetText(output.CancellationToken).ToString().Replace("\r", "")))))
                .OrderBy(static file => file, StringComparer.Ordinal);
            byte[] all = digest.ComputeHash(Encoding.ASCII.GetBytes(string.Concat(files)));
            string mark = string.Concat(all.Take(8).Select(static part => part.ToString("x2")));
            output.AddSource("Rules.g.cs", $$"""
                namespace VIDA;

                /// <summary>Games with the same mark were built from the same sources and can play together.</summary>
                public static class Rules
                {
                    public static string Mark => "{{mark}}";
                }

                """);
        });
}
