/*
 * Turns source text into a list of findings that tests can compare with plain strings. The code is
 * parsed and compiled in memory, must be free of errors, and then goes through all the analyzers
 * at once.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quorzel.Analyzers.Tests;

/// <summary>Compiles a few lines against the real engine and runs the house rules on them.</summary>
static class Snippet
{
    /// <summary>
    /// The runtime gives the paths of its assemblies as one string, split here by the platform's
    /// separator. The array is built once and serves every snippet.
    /// </summary>
    static readonly MetadataReference[] references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
        .Split(Path.PathSeparator)
        .Select(path => (MetadataReference)MetadataReference.CreateFromFile(path))
        .ToArray();

    /// <summary>The findings, each as its id and the text that it marks.</summary>
    public static Task<string[]> FindingsIn(string code) => FindingsIn(("Snippet.cs", code));

    public static async Task<string[]> FindingsIn(params (string Path, string Code)[] files)
    {
        // Goes before each file's code, so a snippet needs no usings of its own and may still
        // begin with an assembly attribute.
        const string usings =
            "using System; using System.Collections.Generic; using System.Linq; using System.Threading.Tasks; using Quorzel.Engine;\n";
        var compilation = CSharpCompilation.Create(
            "Snippet",
            files.Select(file => CSharpSyntaxTree.ParseText(usings + file.Code, path: file.Path)),
            references,
            new(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable)
        );
        // A snippet with a typo fails here, and can't pass for one without findings. Warnings are
        // let through.
        Assert.Empty(compilation.GetDiagnostics().Where(found => found.Severity == DiagnosticSeverity.Error));

        // All rules run on every snippet, so a test of one also fails on a finding of another.
        ImmutableArray<DiagnosticAnalyzer> rules = [new DestroyedObjects(), new StaticState(), new Walls(), new Unentered()];
        var findings = await compilation.WithAnalyzers(rules).GetAnalyzerDiagnosticsAsync();
        return findings.OrderBy(found => found.Location.SourceSpan.Start).Select(found => $"{found.Id} {TextOf(found)}").ToArray();
    }

    static string TextOf(Diagnostic found) => found.Location.SourceTree!.GetText().ToString(found.Location.SourceSpan);
}
