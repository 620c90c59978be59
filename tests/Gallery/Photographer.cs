/*
 * Plays the scenes one after another and takes a snapshot at each step, while background tasks
 * write the PNG files. Errors are collected when a scene's stage closes, and they decide the
 * result.
 */
namespace Gallery;

/// <summary>Saves a picture of every step of some scenes.</summary>
internal sealed class Photographer(GameWindow window, WorldOptions options, string folder)
{
    /// <returns>Whether no scene logged an error.</returns>
    public bool Shoot(IEnumerable<string> scenes)
    {
        Directory.CreateDirectory(folder);
        var saving = new List<Task>();
        var errors = 0;
        foreach (var scene in scenes)
        {
            using var stage = new Stage(options, window);
            foreach (var name in stage.Play(scene))
            {
                var snapshot = window.TakeSnapshot();
                var path = Path.Combine(folder, name + ".png");
                saving.Add(Task.Run(() => snapshot.SavePng(path)));
                Console.WriteLine(path);
            }

            foreach (var error in stage.Close())
            {
                Console.Error.WriteLine($"{scene}: {error}");
                errors++;
            }
        }

        // Without this wait the program could end with files half written. A failed save also
        // surfaces here, as an AggregateException.
        Task.WaitAll(saving);
        return errors == 0;
    }
}
