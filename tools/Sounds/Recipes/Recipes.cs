using System.Reflection;

namespace Quorzel.Sounds;

/// <summary>Sounds by their resource paths. Dry, close and wooden; few last longer than 400 ms. Entered by `[assembly: Recipes&lt;TableSounds&gt;]`.</summary>
interface IRecipes
{
    static abstract IEnumerable<(string Name, Take Take)> All { get; }
}

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
abstract class RecipesAttribute : Attribute
{
    public abstract IEnumerable<(string Name, Take Take)> All { get; }
}

sealed class RecipesAttribute<T> : RecipesAttribute
    where T : IRecipes
{
    public override IEnumerable<(string Name, Take Take)> All => T.All;
}

static class Recipes
{
    public static IEnumerable<(string Name, Take Take)> All =>
        typeof(Recipes).Assembly.GetCustomAttributes<RecipesAttribute>().SelectMany(recipes => recipes.All);
}
