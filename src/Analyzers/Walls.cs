using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quorzel.Analyzers;

/// <summary>Keeps who uses whom in the client as its folders say.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class Walls : HouseRule
{
    static readonly DiagnosticDescriptor game = Rule(
        "QZ003",
        "A game is used from outside its folder",
        "'{0}' belongs to {1}, which {2} may not use: what several need lies in Games/Shared"
    );

    static readonly DiagnosticDescriptor floor = Rule(
        "QZ004",
        "A lower floor uses a higher one",
        "'{0}' belongs to {1}, which lies above {2}: let it enter, listen or be passed instead"
    );

    static readonly DiagnosticDescriptor face = Rule(
        "QZ005",
        "A feature is used behind its face",
        "'{0}' is inside {1}, whose face for {2} is what lies directly in its folder, with State and Models"
    );

    static readonly DiagnosticDescriptor data = Rule(
        "QZ006",
        "Data uses code",
        "'{0}' belongs to {1}, but Models of {2} may use only Base and other Models"
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [game, floor, face, data];

    protected override void Watch(AnalysisContext context) =>
        context.RegisterCompilationStartAction(client =>
        {
            var places = client.Compilation.SyntaxTrees.ToDictionary(file => file, Place.Of);
            var names = new DeclaredNames(places);
            client.RegisterSemanticModelAction(file => Check(file, places, names));
        });

    static void Check(SemanticModelAnalysisContext file, Dictionary<SyntaxTree, Place?> places, DeclaredNames names)
    {
        var tree = file.SemanticModel.SyntaxTree;
        if (places[tree] is not { MayNameAll: false } user)
            return;
        foreach (var name in tree.GetRoot(file.CancellationToken).DescendantNodes().OfType<SimpleNameSyntax>())
        {
            if (!names.PlacesOf(name.Identifier.ValueText).Any(owner => BrokenBy(user, owner) is not null))
                continue;
            if (file.SemanticModel.GetSymbolInfo(name, file.CancellationToken).Symbol is not { Kind: not SymbolKind.Namespace } symbol)
                continue;
            // A type in several parts belongs to all of their folders. What is generated lies in none.
            var owners = symbol
                .DeclaringSyntaxReferences.Select(part => places.TryGetValue(part.SyntaxTree, out var place) ? place : null)
                .OfType<Place>()
                .ToList();
            if (owners.Count == 0 || owners.Any(owner => BrokenBy(user, owner) is null))
                continue;
            file.ReportDiagnostic(Diagnostic.Create(BrokenBy(user, owners[0])!, name.GetLocation(), name, owners[0].Home, user.Home));
        }
    }

    static DiagnosticDescriptor? BrokenBy(Place user, Place owner)
    {
        if (user.IsData)
            return owner.IsData || owner.IsBase ? null : data;
        if (owner.Home == user.Home)
            return null;
        if (owner.IsGame)
            return game;
        if (user.IsBelow(owner) && !owner.IsData)
            return floor;
        return owner.IsInner ? face : null;
    }
}
