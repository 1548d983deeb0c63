using System.Reflection;

namespace Quorzel.Engine;

/// <summary>Everything that is loaded by path. Paths are exact in case; an unknown one gives none, as an ordinary answer.</summary>
public static partial class Resources
{
    static readonly PerRun<Dictionary<string, Template>> templates = new(() => new(StringComparer.Ordinal));

    /// <summary>All registered paths of templates.</summary>
    public static IEnumerable<string> TemplatePaths => templates.Value.Keys.Order(StringComparer.Ordinal);

    /// <summary>Registers every template that an assembly names in its attributes.</summary>
    public static void Register(Assembly assembly)
    {
        foreach (var attribute in assembly.GetCustomAttributes<TemplateAttribute>())
            Register(new Template(attribute.Path, attribute.Build));
    }

    public static void Register(Template template) => templates.Value[template.Path] = template;

    public static T? Load<T>(string path) where T : EngineObject => Load(path, typeof(T)) as T;

    static EngineObject? Load(string path, Type type) =>
        type == typeof(Template) ? templates.Value.GetValueOrDefault(path) : null;
}
