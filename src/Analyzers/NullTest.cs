using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Operations;

namespace Quorzel.Analyzers;

/// <summary>Finds the value that an operator or a pattern compares with null.</summary>
static class NullTest
{
    public static IOperation? ValueOf(IOperation test, Compilation compilation) =>
        test switch
        {
            IConditionalAccessOperation access => access.Operation,
            ICoalesceOperation coalesce => coalesce.Value,
            ICoalesceAssignmentOperation assignment => assignment.Target,
            IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } } pattern => Matched(pattern),
            IDeclarationPatternOperation { MatchesNull: false } pattern when Fits(pattern, pattern.MatchedType, compilation) => Matched(
                pattern
            ),
            IRecursivePatternOperation pattern when Fits(pattern, pattern.MatchedType, compilation) => Matched(pattern),
            _ => null,
        };

    /// <summary>Whether all but null is of the pattern's type, so that it asks no more than "is there one?".</summary>
    static bool Fits(IPatternOperation pattern, ITypeSymbol? type, Compilation compilation) =>
        type is not null && compilation.ClassifyConversion(pattern.InputType, type) is { IsImplicit: true, IsUserDefined: false };

    static IOperation? Matched(IOperation pattern) =>
        pattern.Parent switch
        {
            IIsPatternOperation test => test.Value,
            ISwitchExpressionArmOperation { Parent: ISwitchExpressionOperation choice } => choice.Value,
            IPropertySubpatternOperation part => part.Member,
            INegatedPatternOperation or IBinaryPatternOperation => Matched(pattern.Parent),
            _ => null,
        };
}
