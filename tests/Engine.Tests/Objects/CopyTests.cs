/*
 * Checks through reflection that copying a SceneObject keeps the publicly settable properties of
 * the engine's concrete component types. Each checked property gets a value unlike its default on
 * a fresh component, the owning object is copied, and the copy's value is compared with the
 * original's. Lost settings are gathered by name, so one run reports them together instead of
 * stopping at the first.
 */
using System.Numerics;
using System.Reflection;
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class CopyTests : IDisposable
{
    readonly TestHost host = new(200, 200);

    public void Dispose() => host.Dispose();

    /// <summary>A setting kept in a field that nobody marked as copied is lost in every list row.</summary>
    [Fact]
    public void A_copy_has_every_setting_of_every_component()
    {
        var lost = new List<string>();
        foreach (var type in typeof(Component).Assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.ContainsGenericParameters)
                continue;
            foreach (var setting in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
            {
                // What cannot be read sets others, and to rest is no setting: it lasts for a moment.
                if (
                    setting is not { CanRead: true, SetMethod.IsPublic: true }
                    || setting.DeclaringType == typeof(Component)
                    || setting.Name == nameof(Control.IsResting)
                )
                    continue;
                // A fresh component for each setting keeps a value set earlier from influencing
                // this one.
                var original = (Component)Activator.CreateInstance(type)!;
                var item = new SceneObject { Components = { original } };
                if (Other(setting.GetValue(original)) is not { } value)
                    continue;
                setting.SetValue(original, value);
                // Read back, because a setter may adjust what it is given; the copy has to match
                // what the original really holds.
                value = setting.GetValue(original);
                if (!Equals(value, setting.GetValue(item.Copy().Components[0])))
                    lost.Add($"{type.Name}.{setting.Name}");
            }
        }
        Assert.True(lost.Count == 0, string.Join(", ", lost));
    }

    /// <summary>
    /// Gives a value unlike the default, or null for null and unhandled types, which skips the
    /// setting. Floats are halved, so 1 becomes 0.5 and stays within 0 to 1; an enum at 0 becomes
    /// 1, and one at 1 or above becomes 0.
    /// </summary>
    static object? Other(object? value) =>
        value switch
        {
            bool isOn => !isOn,
            int number => number + 1,
            float number => number == 0 ? 0.5f : number / 2,
            Enum choice => Enum.ToObject(choice.GetType(), 1 - Math.Min(1, Convert.ToInt32(choice))),
            Vector2 vector => vector + new Vector2(0.25f),
            SKColor color => color.WithBlue((byte)(color.Blue ^ 0x55)),
            string text => text + "x",
            _ => null,
        };
}
