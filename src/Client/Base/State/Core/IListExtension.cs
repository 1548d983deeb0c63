/*
 * Removes the last item of a list in place and leaves an empty list as it is.
 */
namespace Quorzel;

public static class IListExtension
{
    public static void RemoveLast<T>(this IList<T> list)
    {
        if (list.Count > 0)
            list.RemoveAt(list.Count - 1);
    }
}
