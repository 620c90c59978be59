/*
 * Tries out JSON reading with a text that can be edited on the page. Read turns the text into a
 * Person or an error message, and Inspect shows whichever is set. The Logic part is a typed
 * wrapper, for which the text names the class to create.
 */
using Newtonsoft.Json;
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class TwDebug
{
    /// <summary>Reads a JSON text into objects, one of which has a class that the text names.</summary>
    private sealed class JsonTest : IDUVO
    {
        /// <summary>
        /// Data is JSON inside a JSON string, hence the escaped quotes; the raw literal keeps the
        /// backslashes for the parser.
        /// </summary>
        private string? _testJson =
            """{"Name": "Ann", "Age": 16, "Logic": {"Type": "A", "Data": "{\"SecretData\": \"She has a cat\"}"}}""";
        private Person? _parsed;
        private string? _error;

        public void Inspect()
        {
            // Both are null before the first Read, so the sample is parsed when the page is first
            // shown.
            var isNew = _parsed is null && _error is null;
            if ("Test Json".DuvoLabel().EditBig(ref _testJson).Nl() || isNew) Read();

            if (_error is not null) _error.DuvoLabel().WriteWarning();
            _parsed?.Nested_Inspect().Nl();
            if (_parsed is not null && "Serialize".DuvoLabel().Click().Nl()) Log.Info(PlainJson.ToJson(_parsed));
        }

        private void Read()
        {
            // Cleared first, so that a failed parse does not show the previous person beside the
            // new error.
            _parsed = null;
            _error = null;
            try
            {
                // A null result becomes an empty Person; otherwise both fields would stay null and
                // each draw would parse again.
                _parsed = PlainJson.FromJson<Person>(_testJson ?? "") ?? new Person();
            }
            catch (JsonException exception)
            {
                _error = exception.Message;
            }
        }

        private sealed class Person : IDUVO
        {
            public string? Name;
            public int Age;
            public TestFactory? Logic = new();

            public void Inspect()
            {
                "Name".DuvoLabel(90).Edit(ref Name).Nl();
                "Age".DuvoLabel(90).Edit(ref Age).Nl();
                Logic.Nested_Inspect().Nl();
            }
        }

        private sealed class TestFactory : TypedInstance.JsonSerializable<Base>;

        private abstract class Base : IDUVO
        {
            public string? SecretData;

            public void Inspect() => "Secret Data".DuvoLabel(90).Edit(ref SecretData).Nl();
        }

        private sealed class A : Base;

        private sealed class B : Base;
    }
}
