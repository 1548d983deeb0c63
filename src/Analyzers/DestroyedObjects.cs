/*
 * Reports null tests that bypass the engine's own equality, where the tested value is an engine
 * object and its reference may be out of date. Watch, called by the base class, looks the engine's
 * type up once per compilation and registers Check for each kind of operation that can hold such a
 * test. NullTest picks the tested value out of the operation, Derives judges its type and
 * KeptReferences its origin.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quorzel.Analyzers;

/// <summary>
/// A destroyed engine object equals null, but `is null`, `?.`, `??` and patterns look at the bare reference and
/// take it for alive. They are refused on references that were kept since earlier; see <see cref="KeptReferences"/>.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjects : HouseRule
{
    static readonly DiagnosticDescriptor rule = Rule(
        "QZ001",
        "A destroyed object is taken for alive",
        "'{0}' may be destroyed, which `is`, `?.` and `??` do not see: use == null or .OrNull()"
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    protected override void Watch(AnalysisContext context) =>
        context.RegisterCompilationStartAction(start =>
        {
            // A compilation that does not know the engine has nothing to check, so no action is
            // registered.
            if (start.Compilation.GetTypeByMetadataName("Quorzel.Engine.EngineObject") is not { } engineObject)
                return;
            start.RegisterOperationAction(
                found => Check(found, NullTest.ValueOf(found.Operation, found.Compilation), engineObject),
                OperationKind.ConditionalAccess,
                OperationKind.Coalesce,
                OperationKind.CoalesceAssignment,
                OperationKind.ConstantPattern,
                OperationKind.DeclarationPattern,
                OperationKind.RecursivePattern
            );
        });

    /// <summary>
    /// May run on several threads at once, so it keeps no state. A null value means there is
    /// nothing to judge.
    /// </summary>
    static void Check(OperationAnalysisContext context, IOperation? value, INamedTypeSymbol engineObject)
    {
        if (value is not null && Derives(value.Type, engineObject) && KeptReferences.Includes(value))
            context.ReportDiagnostic(Diagnostic.Create(rule, value.Syntax.GetLocation(), value.Syntax));
    }

    static bool Derives(ITypeSymbol? type, INamedTypeSymbol from)
    {
        // A type parameter has no base type to climb, so its constraints are asked instead, also
        // through another parameter: T : U with U : EngineObject counts.
        if (type is ITypeParameterSymbol parameter)
            return parameter.ConstraintTypes.Any(constraint => Derives(constraint, from));
        // Starts at the type itself, so EngineObject counts too. An interface has no base type and
        // ends in false.
        for (var at = type; at is not null; at = at.BaseType)
        {
            if (SymbolEqualityComparer.Default.Equals(at, from))
                return true;
        }
        return false;
    }
}
