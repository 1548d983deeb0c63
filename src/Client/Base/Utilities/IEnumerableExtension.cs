using System.Diagnostics.CodeAnalysis;

namespace Quorzel;

public static class IEnumerableExtension
{
    /// <summary>A new list of the same elements.</summary>
    [return: NotNullIfNotNull(nameof(listToClone))]
    public static List<T>? Clone<T>(this List<T>? listToClone) => listToClone == null ? null : [.. listToClone];

    [return: NotNullIfNotNull(nameof(listToClone))]
    public static List<T>? DeepClone<T>(this List<T>? listToClone)
        where T : ICloneable => listToClone?.ConvertAll(element => (T)element.Clone());

    [return: NotNullIfNotNull(nameof(arrayToClone))]
    public static T[]? DeepClone<T>(this T[]? arrayToClone)
        where T : ICloneable => arrayToClone == null ? null : Array.ConvertAll(arrayToClone, element => (T)element.Clone());

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IEnumerable<T>? currEnum) => currEnum == null || !currEnum.Any();

    public static bool EqualsWithChanges<T>(this IEnumerable<T>? currObj, IEnumerable<T>? obj, string objectName, List<string> changes) =>
        Changes.Compare(currObj == null || obj == null ? currObj == obj : currObj.SequenceEqual(obj), objectName, changes);
}
