using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Quorzel.Analyzers;

/// <summary>
/// Where names are declared by which one folder can come to use another: types, members of types that lie in several
/// folders, and extension methods. All else is reached through one of them. Read from the text, so that of all names in
/// the client only the few that may break a rule need to be bound, which is slow.
/// </summary>
sealed class DeclaredNames
{
    readonly Dictionary<string, HashSet<Place>> places = new(StringComparer.Ordinal);

    public DeclaredNames(IReadOnlyDictionary<SyntaxTree, Place?> files)
    {
        var parts = new List<(TypeDeclarationSyntax Type, Place Place)>();
        foreach (var file in files)
        {
            if (file.Value is not { } place)
                continue;
            foreach (
                var member in file
                    .Key.GetRoot()
                    .DescendantNodes(node => node is CompilationUnitSyntax or BaseNamespaceDeclarationSyntax or TypeDeclarationSyntax)
                    .OfType<MemberDeclarationSyntax>()
            )
            {
                if (member.Parent is not TypeDeclarationSyntax || IsExtension(member))
                    Add(member, place);
                if (member is TypeDeclarationSyntax type && type.Modifiers.Any(SyntaxKind.PartialKeyword))
                    parts.Add((type, place));
            }
        }
        foreach (var (type, place) in parts.Where(part => PlacesOf(part.Type.Identifier.ValueText).Count() > 1).ToList())
        foreach (var member in type.Members)
            Add(member, place);
    }

    public IEnumerable<Place> PlacesOf(string name) => places.TryGetValue(name, out var found) ? found : [];

    void Add(MemberDeclarationSyntax member, Place place)
    {
        foreach (var name in NamesOf(member))
        {
            if (!places.TryGetValue(name, out var found))
                places[name] = found = [];
            found.Add(place);
        }
    }

    static bool IsExtension(MemberDeclarationSyntax member) =>
        member is MethodDeclarationSyntax method
        && method.ParameterList.Parameters.FirstOrDefault()?.Modifiers.Any(SyntaxKind.ThisKeyword) == true;

    static IEnumerable<string> NamesOf(MemberDeclarationSyntax member)
    {
        const string ending = "Attribute";
        return member switch
        {
            BaseTypeDeclarationSyntax { Identifier.ValueText: var name } => name.EndsWith(ending, StringComparison.Ordinal)
                ? [name, name.Substring(0, name.Length - ending.Length)]
                : [name],
            DelegateDeclarationSyntax made => [made.Identifier.ValueText],
            MethodDeclarationSyntax method => [method.Identifier.ValueText],
            PropertyDeclarationSyntax property => [property.Identifier.ValueText],
            EventDeclarationSyntax raised => [raised.Identifier.ValueText],
            BaseFieldDeclarationSyntax fields => fields.Declaration.Variables.Select(field => field.Identifier.ValueText),
            _ => [],
        };
    }
}
