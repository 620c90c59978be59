using System.Runtime.CompilerServices;

namespace Engine.Automation;

/// <summary>Drives a world with simulated pointer and key events, for tests and the gallery.</summary>
public static class WorldAutomation
{
    extension(World world)
    {
        public void Run(double seconds, double frameSeconds = World.FrameSeconds)
        {
            for (var frames = Math.Ceiling(seconds / frameSeconds - Time.RoundingError); frames > 0; frames--) world.Step(frameSeconds);
        }

        /// <summary>Steps frames until the condition holds; throws when it does not within that much game time.</summary>
        public void RunUntil(Func<bool> condition, double maxSeconds = 10,
            [CallerArgumentExpression(nameof(condition))] string what = "")
        {
            for (var frames = maxSeconds / World.FrameSeconds; !condition(); frames--)
            {
                if (frames <= 0) throw new TimeoutException($"Not true after {maxSeconds} s: {what}");
                world.Step();
            }
        }

        /// <summary>All active objects of that name. "Shop/Buy" finds each "Buy" that is a descendant of a "Shop".</summary>
        public List<GameObject> FindAll(string path)
        {
            IEnumerable<GameObject> found = [world.Root];
            foreach (var name in path.Split('/'))
            {
                found = found.SelectMany(above => above.Descendants())
                    .Where(node => node.IsActiveInHierarchy && node.Name == name).Distinct();
            }

            return [.. found];
        }

        /// <summary>The first active object of that name.</summary>
        public GameObject Find(string path) => world.FindAll(path).FirstOrDefault()
            ?? throw new KeyNotFoundException($"There is no active object named {path}. The controls are {world.ControlNames()}.");

        /// <summary>Whether a tap at the object's centre would hit it.</summary>
        public bool CanReach(GameObject target)
        {
            world.Enter();
            target.LayOutNow();
            return Pointer.HitTest(target.CanvasRect.Centre)?.IsWithin(target) ?? false;
        }

        /// <summary>The first active object of that name that a tap can hit, or else the first one.</summary>
        public GameObject FindInReach(string path) => world.FindAll(path).FirstOrDefault(world.CanReach) ?? world.Find(path);

        /// <inheritdoc cref="Tap(World, GameObject)"/>
        public void Tap(string path) => world.Tap(world.FindInReach(path));

        /// <summary>Throws when the tap hits something else, or is ignored because the target has only just come there.</summary>
        public void Tap(GameObject target)
        {
            var isReached = world.CanReach(target);
            var middle = target.CanvasRect.Centre;
            if (!isReached)
                throw new InvalidOperationException($"A tap on {target} hits {Pointer.HitTest(middle)?.Path ?? "nothing"}.");

            world.TapAt(middle);
            if (World.Local<PointerDispatcher>().IsPressIgnored)
                throw new InvalidOperationException($"{target} ignored a tap, because it had only just come there.");
        }

        /// <summary>Lets a player's time pass, if necessary, until a tap on the object would not be ignored.</summary>
        public void AwaitSteady(GameObject target) =>
            world.RunUntil(() => !World.Local<PointerDispatcher>().WouldIgnorePress(target.CanvasRect.Centre));

        public void TapAt(Vector2 point) => world.Hold(point, World.FrameSeconds);

        public void Hold(Vector2 point, double seconds)
        {
            world.Enter();
            Pointer.Press(point);
            world.Run(seconds);
            world.Lift(point);
        }

        public void Drag(Vector2 from, Vector2 to, int frames = 10)
        {
            world.Enter();
            Pointer.Press(from);
            for (var frame = 1; frame <= frames; frame++)
            {
                Pointer.Move(Vector2.Lerp(from, to, (float)frame / frames));
                world.Step();
            }

            world.Lift(to);
        }

        public void Press(Key key)
        {
            world.Enter();
            Keyboard.Press(key);
            world.Step();
            Keyboard.Release(key);
            world.Step();
        }

        public void Type(string text)
        {
            world.Enter();
            Keyboard.Type(text);
            world.Step();
        }

        private string ControlNames() =>
            string.Join(", ", world.Canvas.GetAllInChildren<Pressable>().Select(static control => control.Name).Distinct());

        private void Lift(Vector2 point)
        {
            Pointer.Release(point);
            world.Step();
            Pointer.Leave();
        }
    }
}
