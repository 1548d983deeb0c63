/*
 * Places a radio in the scene, gives it three stations with English and Arabic names, steps to the
 * next one and opens its popup.
 */
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<RadioSamples>]

namespace Quorzel.Look;

sealed class RadioSamples : ISamples
{
    public static Dictionary<string, Action> All => new() { ["quorzel_radio"] = Show };

    static void Show()
    {
        var radio = new QuorzelRadio();
        Scenes.Place(new SceneObject("Radio") { Components = { radio } });
        // The index serves as both id and localId, so the stations are numbered 0, 1 and 2 in the
        // order written.
        radio.LoadStations(
            new[] { ("Tarab", "الطرب"), ("The Café", "المقهى"), ("Stars of the night", "نجوم الليل") }
                .Select(
                    (name, i) =>
                        new QuorzelRadioStation
                        {
                            id = i,
                            localId = i,
                            name_en = name.Item1,
                            name_ar = name.Item2,
                        }
                )
                .ToList()
        );
        // Stepping comes after loading, since there is no station to step to before that.
        radio.NextStation();
        radio.ShowPopUp();
    }
}
