using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quorzel.Analyzers;

/// <summary>
/// Keeps each game in its folder: another game may not use it, and the interface kit uses no game at all. What games
/// have in common lies in folders that say of themselves `[assembly: SharedByGames]`.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class GameWalls : DiagnosticAnalyzer
{
    const string games = "Games/";
    const string kit = "Interface";

    static readonly DiagnosticDescriptor rule = new(
        "QZ003",
        "A game is used from outside its folder",
        "'{0}' belongs to {1}, which {2} may not use: move what both need to a shared folder",
        "Quorzel",
        DiagnosticSeverity.Warning,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(client =>
        {
            var shared = client.Compilation.Assembly.GetAttributes()
                .Where(mark => mark.AttributeClass?.Name == "SharedByGamesAttribute" && mark.ApplicationSyntaxReference is not null)
                .Select(mark => FolderOf(mark.ApplicationSyntaxReference!.SyntaxTree))
                .ToImmutableHashSet();
            client.RegisterSemanticModelAction(file => Check(file, shared));
        });
    }

    static void Check(SemanticModelAnalysisContext file, ImmutableHashSet<string?> shared)
    {
        var user = FolderOf(file.SemanticModel.SyntaxTree);
        if (user is null)
            return;
        foreach (var name in file.SemanticModel.SyntaxTree.GetRoot(file.CancellationToken).DescendantNodes().OfType<SimpleNameSyntax>())
        {
            // A partial type belongs to a game only if all its parts do.
            var symbol = file.SemanticModel.GetSymbolInfo(name, file.CancellationToken).Symbol;
            var owners = symbol?.DeclaringSyntaxReferences.Select(part => FolderOf(part.SyntaxTree)).ToList() ?? [];
            if (owners.Count > 0 && owners.All(owner => !MayUse(user, owner, shared)))
                file.ReportDiagnostic(Diagnostic.Create(rule, name.GetLocation(), name, owners[0], user));
        }
    }

    static bool MayUse(string user, string? owner, ImmutableHashSet<string?> shared) =>
        owner is null || owner == user || owner == kit || (user != kit && shared.Contains(owner));

    /// <summary>The game's folder or the kit's; none for the rest of the client.</summary>
    static string? FolderOf(SyntaxTree file)
    {
        const string client = "/src/Client/";
        var path = file.FilePath.Replace('\\', '/');
        var start = path.LastIndexOf(client, StringComparison.Ordinal);
        if (start < 0)
            return null;
        path = path.Substring(start + client.Length);
        if (path.StartsWith(kit + "/", StringComparison.Ordinal))
            return kit;
        var end = path.StartsWith(games, StringComparison.Ordinal) ? path.IndexOf('/', games.Length) : -1;
        return end < 0 ? null : path.Substring(0, end);
    }
}
