using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Operations;

namespace Quorzel.Analyzers;

/// <summary>
/// Tells a reference that was kept, whose object may have been destroyed meanwhile, from one just made or found.
/// Kept are fields, properties, parameters, what a collection of them holds, and locals that take their value from
/// these, are captured, or live across an `await` or `yield`. What a method of ours returns is fresh, and so is a
/// member marked [ReturnsAlive].
/// </summary>
static class KeptReferences
{
    public static bool Includes(IOperation? value) =>
        value switch
        {
            IFieldReferenceOperation or IParameterReferenceOperation => true,
            IPropertyReferenceOperation property when IsOfFramework(property.Property) => Includes(property.Instance),
            IPropertyReferenceOperation property => !property
                .Property.GetAttributes()
                .Any(mark => mark.AttributeClass?.Name == "ReturnsAliveAttribute"),
            IInvocationOperation call when IsOfFramework(call.TargetMethod) => Includes(
                call.Instance ?? call.Arguments.FirstOrDefault()?.Value
            ),
            IArrayElementReferenceOperation element => Includes(element.ArrayReference),
            IConversionOperation conversion => Includes(conversion.Operand),
            IConditionalAccessOperation access => Includes(access.WhenNotNull),
            ICoalesceOperation coalesce => Includes(coalesce.WhenNull),
            IConditionalOperation choice => Includes(choice.WhenTrue) || Includes(choice.WhenFalse),
            ILocalReferenceOperation local => IsKept(local),
            _ => false,
        };

    /// <summary>The framework's collections and queries only hand out what they were given.</summary>
    static bool IsOfFramework(ISymbol member)
    {
        var space = member.ContainingNamespace;
        while (space is { ContainingNamespace.IsGlobalNamespace: false })
            space = space.ContainingNamespace;
        return space?.Name == "System";
    }

    static bool IsKept(ILocalReferenceOperation reference)
    {
        if (reference.Local.DeclaringSyntaxReferences.FirstOrDefault()?.GetSyntax() is not { } declaration)
            return false;
        var from = declaration is ForEachStatementSyntax loop ? loop.CloseParenToken.SpanStart : declaration.Span.End;
        // In code that does not compile, a local may be read in its own declaration.
        if (from > reference.Syntax.SpanStart)
            return false;
        return IsCaptured(reference) || LivesAcrossPause(reference.Syntax, from) || Includes(Source(declaration, reference.SemanticModel!));
    }

    static bool IsCaptured(ILocalReferenceOperation reference)
    {
        for (var at = reference.Parent; at is not null; at = at.Parent)
        {
            var function = at switch
            {
                IAnonymousFunctionOperation lambda => lambda.Symbol,
                ILocalFunctionOperation local => local.Symbol,
                _ => null,
            };
            if (function is not null)
                return !SymbolEqualityComparer.Default.Equals(function, reference.Local.ContainingSymbol);
        }
        return false;
    }

    static bool LivesAcrossPause(SyntaxNode reference, int from)
    {
        var to = reference.SpanStart;
        var body = reference;
        foreach (
            var node in reference
                .Ancestors()
                .TakeWhile(node =>
                    node is not (AnonymousFunctionExpressionSyntax or LocalFunctionStatementSyntax or MemberDeclarationSyntax)
                )
        )
        {
            body = node;
            // A loop comes back to the reference after all that it holds.
            if (
                node is WhileStatementSyntax or DoStatementSyntax or ForStatementSyntax or CommonForEachStatementSyntax
                && node.SpanStart > from
            )
                to = node.Span.End;
        }
        return body.DescendantNodes(node => node is not (AnonymousFunctionExpressionSyntax or LocalFunctionStatementSyntax))
            .Any(node => node is AwaitExpressionSyntax or YieldStatementSyntax && node.SpanStart >= from && node.SpanStart < to);
    }

    /// <summary>Where the local takes its first value from.</summary>
    static IOperation? Source(SyntaxNode declaration, SemanticModel model)
    {
        var source = declaration switch
        {
            VariableDeclaratorSyntax declarator => declarator.Initializer?.Value,
            ForEachStatementSyntax loop => loop.Expression,
            SingleVariableDesignationSyntax
            {
                Parent: DeclarationExpressionSyntax { Parent: ArgumentSyntax { Parent.Parent: InvocationExpressionSyntax call } }
            } => call,
            _ => null,
        };
        return source is null ? null : model.GetOperation(source);
    }
}
