using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quorzel.Analyzers;

/// <summary>What no line above its class enters is never called, and nothing would tell.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class Unentered : HouseRule
{
    static readonly DiagnosticDescriptor rule = Rule(
        "QZ007",
        "A class is entered nowhere",
        "'{0}' is never called: write [assembly: {1}<{0}>] above it"
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    protected override void Watch(AnalysisContext context) =>
        context.RegisterCompilationStartAction(start =>
        {
            var entered = start
                .Compilation.Assembly.GetAttributes()
                .SelectMany(Entered)
                .ToLookup(entry => entry.Type, entry => entry.Line, SymbolEqualityComparer.Default);
            start.RegisterSymbolAction(
                found =>
                {
                    var type = (INamedTypeSymbol)found.Symbol;
                    if (
                        !type.IsGenericType
                        && type.TypeKind == TypeKind.Class
                        && LinesFor(type).Except(entered[type]).FirstOrDefault() is { } line
                    )
                        found.ReportDiagnostic(Diagnostic.Create(rule, type.Locations[0], type.Name, line));
                },
                SymbolKind.NamedType
            );
        });

    /// <summary>Whoever is entered stands for those that it derives from.</summary>
    static IEnumerable<(ISymbol Type, string Line)> Entered(AttributeData note)
    {
        for (var type = note.AttributeClass?.TypeArguments.FirstOrDefault() as INamedTypeSymbol; type is not null; type = type.BaseType)
            yield return (type, note.AttributeClass!.Name.Replace("Attribute", ""));
    }

    static IEnumerable<string> LinesFor(INamedTypeSymbol type)
    {
        foreach (var from in type.AllInterfaces)
        {
            if (Mark(from) is { } line)
                yield return line;
        }
        for (var from = type.BaseType; from is not null && !type.IsAbstract; from = from.BaseType)
        {
            if (Mark(from) is { } line)
                yield return line;
        }
    }

    static string? Mark(INamedTypeSymbol type) =>
        type.OriginalDefinition.GetAttributes()
            .FirstOrDefault(mark => mark.AttributeClass?.Name == "EnteredByAttribute")
            ?.ConstructorArguments[0]
            .Value as string;
}
