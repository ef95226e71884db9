import { Component, computed, inject, type OnInit, signal } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { stripTags } from '@app/core/view/text';
import { SequencerService } from '@app/course/sequencer';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { LayerFrameComponent } from '../layer-frame.component';
import { LayerView } from '../layer-view';
import { WritingDirection } from '../writing-direction';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from '../trigger.directives';
