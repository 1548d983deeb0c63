/*
 * Makes damaged copies of a JSON frame for tests that feed them to the client. One to three times,
 * Apply picks a random part behind the frame's name, at any depth, and Hurt cuts it, replaces it
 * with an odd value or enlarges it. All choices draw on one Random, so a seed repeats its damage
 * only for the same calls in the same order.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Connection;

/// <summary>Bends frames out of shape: cuts them, retypes what is in them, and makes it larger. Repeatable by its seed.</summary>
sealed class FrameDamage(int seed)
{
    const int MostNesting = 40;

    readonly Random random = new(seed);

    public JArray Apply(JArray frame)
    {
        // Working on a copy lets a caller bend the same good frame again and again.
        var bent = (JArray)frame.DeepClone();
        for (var wounds = random.Next(1, 4); wounds > 0; wounds--)
        {
            // The name stays: without it nothing would be tried out.
            var parts = bent.Skip(1)
                .SelectMany(part => part is JContainer inner ? inner.DescendantsAndSelf() : [part])
                .Where(part => part is not JProperty)
                .ToList();
            // The parts are gathered anew for each wound, as the one before may have removed some;
            // once only the name remains, there is nothing to hurt.
            if (parts.Count > 0)
                Hurt(parts[random.Next(parts.Count)]);
        }
        return bent;
    }

    void Hurt(JToken part)
    {
        switch (random.Next(3))
        {
            case 0:
                Cut(part);
                break;
            case 1:
                part.Replace(Anything());
                break;
            default:
                part.Replace(Enlarged(part));
                break;
        }
    }

    /// <summary>Removes a member, or the rest of a list.</summary>
    static void Cut(JToken part)
    {
        // A member goes with its value, as a property cannot stay without one. From the list
        // [1,2,3], cutting 2 leaves [1].
        if (part.Parent is JProperty member)
        {
            member.Remove();
            return;
        }
        foreach (var later in part.AfterSelf().ToList())
            later.Remove();
        part.Remove();
    }

    JToken Anything() =>
        random.Next(10) switch
        {
            0 => JValue.CreateNull(),
            1 => true,
            2 => random.Next(-2, 3),
            3 => long.MinValue,
            4 => 1e300,
            5 => "",
            6 => "نص ‮ {[0]} <b>\0",
            7 => "2026-13-45T99:00:00",
            8 => new JArray(),
            _ => new JObject { ["id"] = "x" },
        };

    JToken Enlarged(JToken part)
    {
        switch (part)
        {
            case JArray { Count: > 0 } list:
                return new JArray(Enumerable.Repeat(list, 50).SelectMany(copy => copy));
            case JObject members:
                var larger = (JObject)members.DeepClone();
                // Each addition copies the old members; copying the growing object instead would
                // double its size in each of the 50 rounds.
                for (var i = 0; i < 50; i++)
                    larger["extra_" + i] = members.DeepClone();
                return larger;
            // A text that was enlarged before stays as it is.
            case { Type: JTokenType.String } when part.ToString().Length < 10_000:
                return string.Concat(Enumerable.Repeat(part.ToString() + " ", 2000));
        }
        // What is left, such as numbers, null and empty lists, is wrapped in 2 to 39 levels.
        var nested = part;
        for (var depth = random.Next(2, MostNesting); depth > 0; depth--)
            nested = random.Next(2) == 0 ? new JArray(nested) : new JObject { ["id"] = nested };
        return nested;
    }
}
