/*
 * Turns the untyped value of a settings row into a bool, number, time span, text or list. A key
 * carries the row's id, a fallback and the conversion, but does not look the row up itself.
 * Convert gives the typed result, while Validate runs a conversion only to see whether it throws.
 * Text, booleans and lists go through TextOf, minutes and the check of doubles through NumberOf.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Game.Data;

public static partial class Const
{
    public static partial class Settings
    {
        /// <summary>The types of settings. Each converts the value of a row.</summary>
        public static class Key
        {
            public interface IKey
            {
                string ValueKey { get; }

                /// <summary>Throws when the value cannot be converted to the setting's type.</summary>
                void Validate(object? value);
            }

            public abstract class KeyGeneric<T>(string id, T fallback) : IKey
            {
                public string ValueKey => id;

                /// <summary>
                /// Hands out the same object on each call, so a caller that changes a fallback list
                /// changes it for later readers too.
                /// </summary>
                public T FallbackReturnValue => fallback;

                public abstract T Convert(object? value);

                public virtual void Validate(object? value) => Convert(value);
            }

            public sealed class ForBooleanValue(string id, bool fallback) : KeyGeneric<bool>(id, fallback)
            {
                /// <summary>
                /// The bool true is formatted as "True" and matches; other text, such as "1" or
                /// "yes", gives false without an error.
                /// </summary>
                public override bool Convert(object? value) => TextOf(value).Equals("TRUE", StringComparison.OrdinalIgnoreCase);
            }

            public sealed class ForIntValue(string id, int fallback) : KeyGeneric<int>(id, fallback)
            {
                public override int Convert(object? value) => value.ConvertTo().Int();
            }

            public sealed class ForLongValue(string id, long fallback) : KeyGeneric<long>(id, fallback)
            {
                public override long Convert(object? value) => value.ConvertTo().Long();
            }

            public sealed class ForDoubleValue(string id, double fallback) : KeyGeneric<double>(id, fallback)
            {
                public override double Convert(object? value) => value.ConvertTo().Double();

                /// <summary>
                /// Text that is no decimal number throws here, a check that Convert does not make.
                /// </summary>
                public override void Validate(object? value) => NumberOf(value);
            }

            public sealed class ForMinutesValue(string id, TimeSpan fallback) : KeyGeneric<TimeSpan>(id, fallback)
            {
                /// <summary>
                /// A row with 2.5 gives 00:02:30.
                /// </summary>
                public override TimeSpan Convert(object? value) => TimeSpan.FromMinutes(NumberOf(value));
            }

            public sealed class ForStringValue(string id, string fallback) : KeyGeneric<string>(id, fallback)
            {
                public override string Convert(object? value) => TextOf(value);
            }

            public class ForListValue<T>(string id, List<T> fallback) : KeyGeneric<List<T>>(id, fallback)
            {
                /// <summary>
                /// A JSON token is written out as text and parsed again; the literal null parses to
                /// no list and therefore throws.
                /// </summary>
                public override List<T> Convert(object? value) =>
                    JsonConvert.DeserializeObject<List<T>>(TextOf(value)) ?? throw new FormatException("Expected a JSON array.");
            }

            public sealed class ForListStringValue(string id, List<string> fallback) : ForListValue<string>(id, fallback);

            public sealed class ForListHaircutValue(string id, List<HaircutData> fallback) : ForListValue<HaircutData>(id, fallback);

            /// <summary>
            /// Formats with the invariant culture, so 0.5 becomes "0.5" even on a system that
            /// writes decimal commas.
            /// </summary>
            private static string TextOf(object? value) => value is null
                ? throw new FormatException("The row has no value.")
                : string.Create(CultureInfo.InvariantCulture, $"{value}");

            private static double NumberOf(object? value) => value is string text && !text.TryReadDecimal(out _)
                ? throw new FormatException($"'{text}' is not a number.")
                : value.ConvertTo().Double();
        }
    }
}
