using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quorzel.Analyzers;

/// <summary>
/// Static state would pass from one run of the application to the next one in the same process, as tests make them.
/// Refused are fields and properties that can be set, events, and collections that begin empty, which are there to be filled.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class StaticState : HouseRule
{
    static readonly DiagnosticDescriptor rule = Rule(
        "QZ002",
        "Static state outlives the run",
        "'{0}' keeps its value from one run of the application to the next: hold it in a PerRun<T>"
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    protected override void Watch(AnalysisContext context) =>
        context.RegisterSymbolAction(
            found =>
            {
                if (found.Symbol.IsStatic && IsState(found.Symbol, found.CancellationToken))
                    found.ReportDiagnostic(Diagnostic.Create(rule, found.Symbol.Locations[0], found.Symbol.Name));
            },
            SymbolKind.Field,
            SymbolKind.Property,
            SymbolKind.Event
        );

    static bool IsState(ISymbol member, CancellationToken cancel) =>
        member switch
        {
            IFieldSymbol { IsConst: true } => false,
            IFieldSymbol { IsReadOnly: true } field => BeginsEmpty(field, cancel),
            IFieldSymbol field => !field.GetAttributes().Any(mark => mark.AttributeClass?.Name == nameof(ThreadStaticAttribute)),
            IPropertySymbol { SetMethod: not null } property => property
                .ContainingType.GetMembers()
                .OfType<IFieldSymbol>()
                .Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, property)),
            IEventSymbol raised => raised.AddMethod is { IsImplicitlyDeclared: true, IsAbstract: false },
            _ => false,
        };

    static bool BeginsEmpty(IFieldSymbol field, CancellationToken cancel)
    {
        if (
            field.Type.ContainingNamespace?.ToString() is not ("System.Collections.Generic" or "System.Collections.Concurrent")
            || field.Type.TypeKind != TypeKind.Class
        )
            return false;
        // What is known of a class stays true in every run.
        if (((INamedTypeSymbol)field.Type).TypeArguments.FirstOrDefault()?.ToString() == "System.Type")
            return false;
        return field.DeclaringSyntaxReferences.FirstOrDefault()?.GetSyntax(cancel)
                is VariableDeclaratorSyntax { Initializer.Value: var value }
            && value switch
            {
                CollectionExpressionSyntax list => list.Elements.Count == 0,
                BaseObjectCreationExpressionSyntax creation => creation.Initializer is null
                    && creation.ArgumentList?.Arguments.All(IsSizeOrComparer) != false,
                _ => false,
            };
    }

    static bool IsSizeOrComparer(ArgumentSyntax argument) =>
        argument.Expression
            is LiteralExpressionSyntax
                or MemberAccessExpressionSyntax { Expression: IdentifierNameSyntax { Identifier.ValueText: nameof(StringComparer) } };
}
