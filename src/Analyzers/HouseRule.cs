using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quorzel.Analyzers;

/// <summary>What all rules of the house have in common: they warn, and leave generated code alone.</summary>
public abstract class HouseRule : DiagnosticAnalyzer
{
    public sealed override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        Watch(context);
    }

    protected abstract void Watch(AnalysisContext context);

    protected static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(id, title, message, "Quorzel", DiagnosticSeverity.Warning, isEnabledByDefault: true);
}
